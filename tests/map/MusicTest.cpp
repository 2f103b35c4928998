// Music and sounds of the game, and how loud they are.
#include "world/FieldManageTest.h"

#include "ChangedForNow.h"
#include "MusicOfTests.h"
#include "TemporaryFolder.h"
#include "engine/Http.h"
#include "engine/PackCache.h"
#include "game/ClientInfo.h"
#include "game/Settings.h"
#include "game/StartMusic.h"
#include "game/rules/SoundChannels.h"
#include "map/SoundEffectPool.h"
#include "map/SoundManage.h"

using MusicTest = FieldManageTest;

TEST_F(MusicTest, AsManySoundsAtOnceAsThereArePlayers) {
    const Ref<SoundEffectPool> pool = SceneObject::Create("Sounds")->AddComponent<SoundEffectPool>();
    int heard = 0;
    const int token = Audio::Played.Add([&](const AudioClip&, float volume) { heard += volume > 0; });
    auto clip = std::make_shared<AudioClip>();
    clip->Length = 0.5f;
    // Asks for one sound more than the pool has room for; the last one is dropped.
    for (int i = 0; i <= pool->poolSize; ++i) pool->PlaySoundClip(clip, {}, 1);
    EXPECT_EQ(heard, pool->poolSize);
    // Longer than the clip of 0.5 seconds, so every place in the pool is free again.
    Pass(0.6);
    for (int i = 0; i < 3; ++i) pool->PlaySoundClip(clip, {}, 1);
    EXPECT_EQ(heard, pool->poolSize + 3);
    Audio::SetPaused(true);
    pool->PlaySoundClip(clip, {}, 1);
    EXPECT_EQ(heard, pool->poolSize + 3) << "it would be heard with all others when sound goes on";
    // The listener writes to a variable of this test and must be gone before that variable is.
    Audio::Played.Remove(token);
}

TEST_F(MusicTest, EachSoundThatWaitsKeepsItsOwnVolume) {
    HaveMusic();
    using enum SoundChannels::Channel;
    Game().fSettingsVolume[Effects] = Game().fSettingsVolume[Others] = 0.5f; // the effects of others follow both
    Game().fSettingsVolume[Alarms] = 1;
    std::vector<float> heard;
    const int token = Audio::Played.Add([&](const AudioClip&, float volume) { heard.push_back(volume); });
    // The last number is the delay in seconds. Both sounds wait at the same time, and the 0.5
    // seconds below are enough for both.
    Game().SoundEffect("alarm", {}, LoudAs::Alarms, SoundFrom::Field, 0.1f);
    Game().SoundEffect("blow", {}, LoudAs::OtherPlayers, SoundFrom::Field, 0.2f);
    Pass(0.5);
    Audio::Played.Remove(token);
    // The alarm has its full volume, the blow 0.5 * 0.5 = 0.25. If the waiting sounds shared one
    // volume, the two numbers would be equal.
    EXPECT_EQ(heard, (std::vector<float>{1, 0.25f}));
}

TEST_F(MusicTest, TheFieldIsOnlySofterWhileAWindowIsOpen) {
    GameMain& game = Game();
    game.fSettingsVolume[SoundChannels::Effects] = 1;
    const auto volume = [&] {
        Pass(0.1);
        return game.GetVolume(SoundChannels::Effects, SoundFrom::Field);
    };
    game._bUIOpened = true;
    game.UIOpenSoundControl(true);
    EXPECT_LT(volume(), 1);
    game._bUIOpened = false;
    game.UIOpenSoundControl(false);
    // This late call says that a window is open while _bUIOpened says that none is. The flag
    // decides, or the field would stay softer with no window left to close.
    game.UIOpenSoundControl(true); // a show in the window has ended after it
    EXPECT_EQ(volume(), 1);
}

TEST_F(MusicTest, TheStartIsAsLoudAsThePlayerHasTheGame) {
    SettingsArrive();
    Settings::Sound_BgmVolum.Write(80);
    for (const bool isOn : {false, true}) {
        Settings::Sound_Bgm.Write(isOn);
        Game().SetVolume();
        StartMusic::SetAudioVolume();
        // With the music switched off the result is 0 although 80 percent are still stored;
        // switched on, it is 0.8.
        EXPECT_NEAR(StartMusic::fLoadingVolume, isOn ? 0.8f : 0, 0.01f);
    }
}

// The music that was asked for last is heard in the end, whatever was fading at that time.
TEST_F(MusicTest, MusicFadesIntoWhatWasAskedForLast) {
    GameMain& game = Game();
    HaveMusic();
    // The music must not end by itself, since play() takes silence for a sign that it was stopped.
    game.audioSource->Loop = true;
    SettingsArrive();
    Settings::Sound_Bgm.Write(true);
    const auto setVolume = [&](uint32_t percent) {
        Settings::Sound_BgmVolum.Write(percent);
        game.SetVolume();
    };
    setVolume(80);
    game.BGMProcess("Town", GameSounds::AtOnce);
    // Asks for the second title half a second after the first, in the middle of the fade, and then
    // waits until any fade is over. Returns what is heard then, or an empty name for silence.
    const auto play = [&](const char* first, const char* then) {
        game.BGMProcess(first, GameSounds::Faded);
        Pass(0.5);
        game.BGMProcess(then, GameSounds::Faded);
        Pass(4);
        return game.audioSource->IsPlaying() ? game.audioSource->Clip->Name : "";
    };
    // Town is still fading out for Fight when it is wanted again, so the change has to be turned
    // back.
    EXPECT_EQ(play("Fight", "Town"), "Town");
    EXPECT_NEAR(game.audioSource->Volume, 0.8f * game.BehindEffects, 0.01f);
    EXPECT_EQ(play("Fight", "Death"), "Death");
    EXPECT_EQ(play("Fight", ""), "");

    // The volume is changed while the music still gets louder.
    game.BGMProcess("Town", GameSounds::Faded);
    Pass(1);
    // The fade began with 80 percent as its goal. It must end at the new 20, not at the volume it
    // set out for.
    setVolume(20);
    Pass(3);
    EXPECT_NEAR(game.audioSource->Volume, 0.2f * game.BehindEffects, 0.01f);
}

// Music that the sound pack lacks has a pack of its own. It is played when that pack has arrived, if it's still wanted.
TEST_F(MusicTest, MissingMusicIsFetched) {
    GameMain& game = Game();
    HaveMusic();
    PackWriter known;
    known.Add("Town", AudioClip::PackType, "{}");
    // Replaces the pack from HaveMusic, which has every title, so it must come after that call.
    // Now Town is the one title that needn't be fetched.
    DataHolder::Instance().AssetBundle_Audio = ContentPack::OpenBytes(known.Bytes());
    const ChangedForNow packsFromWeb(Client().EditorDataType, enum_EditorDataType::웹다운로드_번들);
    Client().strBundleURL = "http://packs.example";
    TemporaryFolder folder;
    PackCache::SetFolder(folder.Path());
    int asked = 0;
    // Answers in place of the web and counts the calls. The part of the address behind the last
    // slash is the name of the pack.
    Http::StandIn = [&](const HttpCall& call) -> std::optional<HttpAnswer> {
        ++asked;
        const std::string name = call.Address.substr(call.Address.rfind('/') + 1);
        PackWriter pack;
        // The clip is 20 seconds long and so still plays after the 5 seconds that a request waits.
        pack.Add(name, AudioClip::PackType, AudioClip{name, 20}.ToPack());
        return name == "damaged" ? HttpAnswer{200, "no pack", ""} : HttpAnswer{200, pack.Bytes(), ""};
    };
    const auto music = [&] { return game.audioSource->IsPlaying() ? game.audioSource->Clip->Name : ""; };
    const auto request = [&](const char* name) {
        game.BGMProcess(name, GameSounds::AtOnce);
        Pass(5);
    };
    request("Harbour");
    // Packs are asked for in small letters, and this clip is named after its address.
    EXPECT_EQ(music(), "harbour");
    game.BGMProcess("Mill", GameSounds::AtOnce);
    // Mill is still on its way when Town is wanted. Its pack arrives during the wait and must not
    // push Town aside.
    game.BGMProcess("Town", GameSounds::AtOnce);
    Pass(5);
    EXPECT_EQ(music(), "Town");
    game.BGMProcess("Harbour", GameSounds::AtOnce);
    EXPECT_EQ(music(), "harbour"); // its pack is there by now, so it plays at once
    // Without this the harbour would still be heard and hide that the damaged pack plays nothing.
    game.StopBGM();
    for (int i = 0; i < 2; ++i) request("Damaged");
    EXPECT_EQ(music(), "");
    // Harbour and Mill make one call each, and the damaged pack makes two, because a failure isn't
    // kept. The second wish for Harbour adds none.
    EXPECT_EQ(asked, 4) << "once for each piece, and again for what failed";
}

TEST_F(MusicTest, AScenesOwnPlayerFadesFromTitleToTitle) {
    HaveMusic();
    Templates::SetLayout("Stage", "SoundManage bare with=AudioSource bgmSounds=Dawn,Dusk masterVolume=0.8 fadeSec=2");
    const auto player = Templates::Make<SoundManage>("Stage");
    const AudioSource& source = *player->GetComponent<AudioSource>();
    const auto title = [&] { return source.IsPlaying() ? source.Clip->Name : ""; };
    // Without fading, a title starts at once and at the full masterVolume.
    player->bFadeOut = false;
    player->RunAction("SetBGM", std::string("Dawn"));
    EXPECT_EQ(title(), "Dawn");
    EXPECT_EQ(source.Volume, 0.8f);
    player->bFadeOut = true;
    player->SetBGM("Dusk");
    // Half of the 2 seconds of fadeSec: the old title is still heard, at 0.8 * 0.5 = 0.4. The new
    // one begins after the fade, at full volume.
    Pass(1);
    EXPECT_EQ(title(), "Dawn");
    EXPECT_NEAR(source.Volume, 0.4f, 0.05f);
    Pass(1.2);
    EXPECT_EQ(title(), "Dusk");
    EXPECT_EQ(source.Volume, 0.8f);

    player->StopBGM(true);
    Pass(1);
    // The same title is wanted while it fades out. The wish must call off the stop, which would
    // otherwise be complete within the next 2.2 seconds.
    player->SetBGM("Dusk"); // wanted again before it has ended
    Pass(2.2);
    EXPECT_EQ(title(), "Dusk");
    player->StopBGM(true);
    Pass(2.2);
    EXPECT_EQ(title(), "");
    player->bFadeOut = false;
    // The sound pack has every title, but Noon isn't in bgmSounds, and that list decides.
    player->SetBGM("Noon");
    EXPECT_TRUE(HasLogged("Not found BGM : Noon"));
}
