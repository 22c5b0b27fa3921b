/*
 * Feeds sound requests to the SoundManager and checks which voices start, stop or change their
 * volume. The constructor builds a content pack of clips with known limits and lengths, then opens
 * the shell. Run steps the host frame by frame and gathers the changes of every frame in heard,
 * which Started, Stopped, VolumeOf and SpeedOf read. Tests of effects call Start first, because
 * requests made before the sources stand are lost. Those that look at a later phase only clear
 * heard in between.
 */
namespace Varrow.Battle.Tests;

public sealed class SoundManagerTests : IDisposable
{
    private const int Click = SoundIDs.SOUND_UI_BUTTON_CLICK, Build = SoundIDs.SOUND_BUILDING_UNDER_CONSTRUCTION;
    private const int Slash = SoundIDs.SOUND_BATTLE_GENERAL_SLASH, Arrow = SoundIDs.SOUND_BATTLE_GENERAL_ARROW_FLY, Rage = SoundIDs.SOUND_SKILL_RAGE;
    private const int Spark = SoundIDs.SOUND_KING_LIGHTNING, Victory = SoundIDs.SOUND_BATTLE_VICTORY;

    private readonly HeadlessHost host;
    private readonly SoundManager sounds;
    private readonly List<SoundChange> heard = [];

    public SoundManagerTests()
    {
        // The number of versions sets the length of both arrays. The first holds only nulls, as
        // these tests need no names there, and the second gives every version the same length.
        SoundClipInfo Clip(int id, string kind, int limit, int versions = 1, bool isMusic = false, float seconds = 1) =>
            new($"{kind}{id}", id, isMusic, isMusic, kind, limit, new string[versions], Enumerable.Repeat(seconds, versions).ToArray());

        host = new HeadlessHost(new WorldServices
        {
            Content = new ContentPack(sounds:
            [
                Clip(Click, "ui", 2), Clip(Build, "ground", 1), Clip(Victory, "result", 1), Clip(Spark, "often", 3, versions: 3),
                Clip(Slash, "hit", 3, versions: 3), Clip(Arrow, "flight", 20), Clip(Rage, "ultimate", 20),
                Clip(SoundIDs.MUSIC_BG_BATTLE, "music", 1, isMusic: true, seconds: 60), Clip(SoundIDs.MUSIC_BG_CASTLE, "music", 1, isMusic: true, seconds: 60),
            ]),
        });
        sounds = SoundManager.instance;
        FixedShell.Open();
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Effects_are_silent_until_all_sources_stand()
    {
        sounds.PlaySFX(Click, false);
        Run(0.2f);
        sounds.PlaySFX(Click, false);
        Assert.Empty(heard);
        Start();
        // Exactly one start is expected, so the two requests made too early are dropped and not
        // caught up on.
        sounds.PlaySFX(Click, false);
        Run(0.1f);
        Assert.Equal([Click], Started());
    }

    [Fact]
    public void A_clip_at_its_limit_takes_the_source_that_had_it_longest()
    {
        Start();
        // The clip lasts a second and its limit is 2. The third request comes after 0.2 seconds,
        // when both voices are still busy, so one of them has to be stopped.
        for (var i = 0; i < 3; i++)
        {
            sounds.PlaySFX(Click, false);
            Run(0.1f);
        }
        Assert.Equal(3, Started().Length);
        var stopped = Assert.Single(heard, change => change.Action == SoundAction.Stop);
        Assert.Equal(heard[0].Voice, stopped.Voice);
    }

    [Fact]
    public void The_same_sound_does_not_come_twice_at_once_nor_in_the_same_version_twice()
    {
        Start();
        for (var i = 0; i < 40; i++)
        {
            sounds.PlaySFX(Spark, true);
            sounds.PlaySFX(Spark, true);
            Run(0.1f);
        }
        var versions = heard.Where(change => change.Action == SoundAction.Start).Select(change => change.Version).ToArray();
        // Of the 80 requests, the second in each pair falls into the same frame as the first and
        // is swallowed.
        Assert.Equal(40, versions.Length);
        Assert.Equal(3, versions.Distinct().Count());
        Assert.DoesNotContain(versions.Zip(versions.Skip(1)), pair => pair.First == pair.Second);
    }

    [Fact]
    public void Of_a_crowd_of_blows_a_few_are_heard_and_of_the_hand_all()
    {
        Start();
        for (var i = 0; i < 100; i++)
        {
            sounds.PlaySFX(Slash, true);
            sounds.PlaySFX(Spark, true);
            Run(0.1f);
        }
        Assert.Equal(100, Started().Count(id => id == Spark));
        // The 100 rounds last ten seconds: 3 at the start and 4 or 5 more at one in two seconds
        // make 7 or 8.
        Assert.InRange(Started().Count(id => id == Slash), 7, 8);       // three at once, then one in two seconds
        Assert.Equal([Slash, Spark, Slash, Spark, Slash, Spark], Started()[..6]);
    }

    [Fact]
    public void In_a_full_bank_the_least_important_gives_way_and_loops_never_do()
    {
        Start();
        sounds.PlaySFX(Build, true, loop: true);
        // With the loop, eight of one kind and the arrow, ten sounds are playing. They were all
        // asked for within 0.7 seconds and last one second, so none has ended when the next
        // request comes.
        foreach (var id in Enumerable.Repeat(Rage, 8).Append(Arrow)) Play(id);
        heard.Clear();
        Play(Slash);
        Assert.Equal([Arrow], Stopped());
        // The arrow finds no place now: it may not push out the more important sounds, and only
        // the slash has started since the list was cleared.
        Play(Arrow);
        Assert.Equal([Slash], Started());
        foreach (var id in Enumerable.Repeat(Rage, 12)) Play(id);
        Assert.DoesNotContain(Build, Stopped());
        sounds.StopSFX(Build, true);
        Run(0.02f);
        Assert.Contains(Build, Stopped());

        void Play(int id)
        {
            sounds.PlaySFX(id, true);
            // Four frames pass between requests, since the same sound asked for twice in one frame
            // would start just once.
            Run(0.07f);
        }
    }

    [Fact]
    public void Battle_sounds_need_the_battle_and_the_switch()
    {
        Start();
        IShell.Current!.ShowHomeUI();
        sounds.PlaySFX(Slash, true);
        // Clips can be asked for by name too. The names here are the kind followed by the id, and
        // hit9 is the slash, as the last assertion shows.
        sounds.PlaySFX("hit9", true);
        FreeData.EnableSFX = false;
        sounds.PlaySFX(Click, false);
        Run(0.1f);
        // Changing the screen may start music, so the check lets music through and rules out
        // effects only.
        Assert.All(heard, change => Assert.True(change.Clip.IsMusic));
        heard.Clear();
        IShell.Current.ShowBattleUI();
        FreeData.EnableSFX = true;
        sounds.PlaySFX("hit9", true);
        // An unknown name is passed over without an exception.
        sounds.PlaySFX("nothing", true);
        Run(0.1f);
        Assert.Equal([Slash], Started());
    }

    [Fact]
    public void Pieces_cross_over_and_go_on_where_they_were()
    {
        sounds.PlayMusic(SoundIDs.MUSIC_BG_CASTLE, fade: true);
        Run(0.5f);
        Assert.InRange(VolumeOf(heard[0]), 0.1f, 0.5f);
        Run(2.6f);
        Assert.Equal(1, VolumeOf(heard[0]));
        sounds.PlayMusic(SoundIDs.MUSIC_BG_BATTLE, fade: true);
        Run(1.5f);
        // These two records serve as handles to their voices; VolumeOf and SpeedOf look up the
        // latest state by voice.
        var (old, young) = (heard[0], heard.Last(change => change.Action == SoundAction.Start));
        Assert.InRange(VolumeOf(old), 0.2f, 0.5f);
        Assert.InRange(VolumeOf(young), 0.28f, 0.45f);       // fights are loud enough
        Run(1.6f);
        // The old piece is held at speed 0 and not stopped, which lets it go on later from the
        // same place.
        Assert.Equal((0, 0), (VolumeOf(old), SpeedOf(old)));
        sounds.PlayMusic(SoundIDs.MUSIC_BG_CASTLE, fade: true);
        Run(3.1f);
        Assert.Equal((1, 1, 0, 0), (VolumeOf(old), SpeedOf(old), VolumeOf(young), SpeedOf(young)));
        // Only two starts in all: the return to the first piece wakes its voice instead of
        // starting it again.
        Assert.Equal([SoundIDs.MUSIC_BG_CASTLE, SoundIDs.MUSIC_BG_BATTLE], Started());
    }

    [Fact]
    public void Music_off_only_keeps_the_piece_and_on_plays_it()
    {
        FreeData.EnableMusic = false;
        Start();
        sounds.PlayMusic(SoundIDs.MUSIC_BG_CASTLE, fade: true);
        Run(0.1f);
        Assert.Empty(heard);
        FreeData.EnableMusic = true;
        Run(0.1f);
        // Switching on what is already on must not start the piece a second time.
        FreeData.EnableMusic = true;
        Run(0.1f);
        Assert.Equal([SoundIDs.MUSIC_BG_CASTLE], Started());
        // Full volume after 0.2 seconds, although a fade was asked for: a piece woken by the
        // switch comes in at once.
        Assert.Equal(1, VolumeOf(heard[0]));
        FreeData.EnableMusic = false;
        Run(0.1f);
        Assert.Equal([SoundIDs.MUSIC_BG_CASTLE], Stopped());
    }

    [Fact]
    public void Music_steps_back_while_a_result_is_told()
    {
        Start();
        sounds.PlayMusic(SoundIDs.MUSIC_BG_BATTLE, fade: false);
        sounds.PlaySFX(Victory, false);
        Run(0.2f);
        var music = heard.First(change => change.Clip.IsMusic);
        // A gain of -14 dB is 10^(-14/20), about 0.2, so the battle music falls from 0.56 to about
        // 0.11.
        Assert.InRange(VolumeOf(music), 0.56f * 0.19f, 0.56f * 0.21f);       // -14 dB
        // The victory clip lasts one second, so after 1.7 seconds the music must be back at its
        // own level.
        Run(1.5f);
        Assert.Equal(0.56f, VolumeOf(music), 0.001f);
    }

    [Theory]
    [InlineData(IDs.HERO_DRYAD, 0, 26)]
    [InlineData(IDs.HERO_CANNONEER, 2, 43)]
    [InlineData(IDs.HERO_HUNTER, 0, 44)]
    [InlineData(IDs.HERO_DUELIST, 1, 48)]
    [InlineData(IDs.HERO_KNIGHT, 3, BattleSounds.None)]
    [InlineData(8, 0, BattleSounds.None)]
    public void Each_hero_has_three_skill_sounds(int hero, int slot, int id) => Assert.Equal(id, BattleSounds.OfHeroSkill(hero, slot));

    private void Start() => Run(0.5f);

    private void Run(float seconds)
    {
        for (var frames = (int)MathF.Round(seconds * 60); frames > 0; frames--)
        {
            host.Frame();
            heard.AddRange(host.World.Sounds.Changes);
        }
    }

    /// <summary>
    /// Gives the latest volume on that voice, whichever clip it belongs to. It throws when heard
    /// holds no change of the voice, for example after a Clear.
    /// </summary>
    private float VolumeOf(SoundChange voice) => heard.Last(change => change.Voice == voice.Voice).Volume;
    private float SpeedOf(SoundChange voice) => heard.Last(change => change.Voice == voice.Voice).Pitch;
    private int[] Started() => [.. heard.Where(change => change.Action == SoundAction.Start).Select(change => change.Clip.Id)];
    private int[] Stopped() => [.. heard.Where(change => change.Action == SoundAction.Stop).Select(change => change.Clip.Id)];
}
