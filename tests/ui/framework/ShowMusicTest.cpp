// The music of a show, and which music is heard after it.
#include "ui/framework/ShowMusic.h"

#include "GameTest.h"
#include "map/MapManage.h"
#include "map/MusicOfTests.h"
#include "map/SmallMap.h"

namespace {
class ShowMusicTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        HaveMusic();
        Game().audioSource->Loop = true;
    }
    // The holder of the audio outlives the test, so the music of this test is taken out of it
    // before the base cleans up.
    void TearDown() override {
        DataHolder::Instance().AssetBundle_Audio = nullptr;
        GameTest::TearDown();
    }
    // Gives the name of the clip that is set, or nothing if there is none. It doesn't tell whether
    // the clip is sounding.
    static std::string Heard() {
        const std::shared_ptr<AudioClip> clip = Game().audioSource->Clip;
        return clip ? clip->Name : "";
    }
};
} // namespace

TEST_F(ShowMusicTest, AfterARunOfShowsComesWhatPlayedBefore) {
    Game().BGMProcess("Town", GameSounds::AtOnce);
    ShowMusic music;
    for (int show = 0; show < 2; ++show) {
        // The second show starts in silence, after StopBGM. What is to come back must therefore be
        // remembered from the first one, or nothing would follow the run.
        music.Play("Show", true);
        EXPECT_EQ(Heard(), "Show");
        Game().StopBGM(); // as when the show's result is read in silence
    }
    music.End();
    App::RunFrames(60 * 4);
    EXPECT_EQ(Heard(), "Town");
}

TEST_F(ShowMusicTest, AShowThatInterruptsAnotherDoesNotBringItBack) {
    Game().BGMProcess("Town", GameSounds::AtOnce);
    ShowMusic enhancement, death;
    enhancement.Play("Enhancement", true);
    enhancement.End();
    // No frame has run since the first show ended, so its return to the earlier music may still be
    // under way. It must not drown the music of the second show.
    death.Play("Death", false);
    App::RunFrames(60 * 4);
    EXPECT_EQ(Heard(), "Death");
    death.End();
    App::RunFrames(60 * 4);
    // Only the music of the interrupted show is ruled out here; what is heard instead is left
    // open.
    EXPECT_NE(Heard(), "Enhancement");
}

TEST_F(ShowMusicTest, WhoWalksOnDuringAShowHearsTheMusicOfTheNewPlace) {
    constexpr int Map = 101, NextMap = 102, Town = 0, Woods = 4; // places of the map
    GameMain& game = Game();
    const std::shared_ptr<MapInfo> map = MakeSmallMap();
    map->InnerMapInfo_[Town].AudioClipName = "Town";
    map->InnerMapInfo_[Woods].AudioClipName = "Woods";
    game.mapManage = SceneObject::Create("Maps")->AddComponent<MapManage>();
    // Both maps share the same places, so Woods has the same music on either of them.
    for (const int index : {Map, NextMap}) game.mapManage->mapInfoDic.Set(index, map);
    struct Case {
        const char* Before;
        int WalksTo;
        const char* After;
    };
    // "Town" is the music of the place where the show began, so the new place's music follows.
    // "Siege" belongs to no place: it goes on while the player stays on the map, but gives way to
    // the woods on the next map.
    for (const auto& [before, walksTo, after] :
         {Case{"Town", Map, "Woods"}, {"Siege", Map, "Siege"}, {"Siege", NextMap, "Woods"}}) {
        game.MyMapIndex = Map;
        game.MyMapNum = Town;
        game.BGMProcess(before, GameSounds::AtOnce);
        ShowMusic music;
        music.Play("Show", true);
        // The player moves after Play and before End, so End has to compare the place with the one
        // where the show began.
        game.MyMapIndex = walksTo;
        game.MyMapNum = Woods;
        music.End();
        App::RunFrames(60 * 4);
        EXPECT_EQ(Heard(), after);
    }
}
