#include "ui/framework/ShowMusic.h"

#include "GameTest.h"
#include "engine/Assets.h"
#include "engine/Audio.h"
#include "game/GameOption.h"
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
