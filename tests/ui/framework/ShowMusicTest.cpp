// The music of a show, and what is heard after it.
#include "ui/framework/ShowMusic.h"

#include "GameTest.h"
#include "engine/Assets.h"
#include "engine/Audio.h"
#include "game/GameOption.h"
#include "map/MapManage.h"
#include "map/SmallMap.h"
#include "tables/DataHolder.h"

namespace {
class ShowMusicTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        PackWriter anyMusic;
        anyMusic.Add("*", AudioClip::PackType, "{}");
        DataHolder::Instance().AssetBundle_Audio = ContentPack::OpenBytes(anyMusic.Bytes());
        Game().gameOption = std::make_shared<GameOption>();
        Game().audioSource = Game().Object().AddComponent<AudioSource>();
    }
    void TearDown() override {
        DataHolder::Instance().AssetBundle_Audio = nullptr;
        GameTest::TearDown();
    }
    static std::string Heard() {
        const std::shared_ptr<AudioClip> clip = Game().audioSource->Clip;
        return clip ? clip->Name : "";
    }
};
} // namespace

TEST_F(ShowMusicTest, AfterARunOfShowsComesWhatPlayedBefore) {
    Game().BGMProcess("Town", true);
    ShowMusic music;
    for (int show = 0; show < 2; ++show) {
        music.Play("Show", true);
        EXPECT_EQ(Heard(), "Show");
        Game().StopBGM(); // its result is read in silence
    }
    music.End();
    App::RunFrames(60 * 4);
    EXPECT_EQ(Heard(), "Town");
}

TEST_F(ShowMusicTest, WhoWalksOnDuringAShowHearsTheMusicOfTheNewPlace) {
    constexpr int Map = 101, Town = 0, Woods = 4; // places of the map
    GameMain& game = Game();
    const std::shared_ptr<MapInfo> map = ReadMap();
    map->InnerMapInfo_[Town].AudioClipName = "Town";
    map->InnerMapInfo_[Woods].AudioClipName = "Woods";
    game.mapManage = SceneObject::Create("Maps")->AddComponent<MapManage>();
    game.mapManage->mapInfoDic.Set(Map, map);
    game.MyMapIndex = Map;
    for (const auto& [before, after] : {std::pair("Town", "Woods"), std::pair("Siege", "Siege")}) {
        game.MyMapNum = Town;
        game.BGMProcess(before, true);
        ShowMusic music;
        music.Play("Show", true);
        game.MyMapNum = Woods;
        music.End();
        App::RunFrames(60 * 4);
        EXPECT_EQ(Heard(), after);
    }
}
