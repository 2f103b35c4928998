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
    GameMain& game = Game();
    const std::shared_ptr<MapInfo> map = ReadMap();
    map->InnerMapInfo_[0].AudioClipName = "Town";
    map->InnerMapInfo_[4].AudioClipName = "Woods";
    game.mapManage = SceneObject::Create("Maps")->AddComponent<MapManage>();
    game.mapManage->mapInfoDic.Set(101, map);
    game.MyMapIndex = 101;
    for (const auto& [before, after] : {std::pair("Town", "Woods"), std::pair("Siege", "Siege")}) {
        game.MyMapNum = 0;
        game.BGMProcess(before, true);
        ShowMusic music;
        music.Play("Show", true);
        game.MyMapNum = 4;
        music.End();
        App::RunFrames(60 * 4);
        EXPECT_EQ(Heard(), after);
    }
}
