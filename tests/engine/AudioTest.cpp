#include "engine/Audio.h"
#include "EngineTest.h"
#include "engine/Assets.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"

namespace {
std::shared_ptr<AudioClip> MakeClip(const std::string& name, float length, std::string sound = "") {
    auto clip = std::make_shared<AudioClip>();
    clip->Name = name;
    clip->Length = length;
    clip->Sound = std::move(sound);
    return clip;
}
// Silence in 8 bits.
std::string Wave(uint32_t seconds = 1, uint32_t rate = 8000) {
    const uint32_t length = seconds * rate;
    auto number = [](uint32_t value, int bytes) { return std::string(reinterpret_cast<const char*>(&value), bytes); };
    return "RIFF" + number(36 + length, 4) + "WAVEfmt " + number(16, 4) + number(1, 2) + number(1, 2) +
           number(rate, 4) + number(rate, 4) + number(1, 2) + number(8, 2) + "data" + number(length, 4) +
           std::string(length, '\x80');
}
} // namespace

class AudioTest : public EngineTest {
protected:
    Ref<AudioSource> source;
    void SetUp() override {
        EngineTest::SetUp();
        source = SceneObject::Create("music")->AddComponent<AudioSource>();
    }
    void TearDown() override {
        Audio::Played.Clear();
        EngineTest::TearDown();
    }
};

TEST_F(AudioTest, AClipEndsAfterItsLength) {
    std::vector<std::string> played;
    Audio::Played.Add([&](const AudioClip& clip, float volume) { played.push_back(clip.Name + ToText(volume)); });
    source->Play();
    EXPECT_FALSE(source->IsPlaying());
    source->Clip = MakeClip("a", 1);
    source->Volume = 0.5f;
    source->Play();
    App::RunFrames(9, 0.1);
    EXPECT_TRUE(source->IsPlaying());
    Audio::SetPaused(true);
    App::RunFrames(30, 0.1);
    EXPECT_TRUE(source->IsPlaying());
    Audio::SetPaused(false);
    App::RunFrames(2, 0.1);
    EXPECT_FALSE(source->IsPlaying());

    source->Loop = true;
    source->Play();
    App::RunFrames(30, 0.1);
    EXPECT_TRUE(source->IsPlaying());
    source->Clip = MakeClip("b", 1);
    EXPECT_FALSE(source->IsPlaying());
    source->Play();
    source->Object().SetActive(false);
    EXPECT_FALSE(source->IsPlaying());
    source->PlayWhenShown = true;
    source->Object().SetActive(true);
    EXPECT_TRUE(source->IsPlaying());
    Audio::PlayOnce(MakeClip("c", 1));
    EXPECT_EQ(played, (std::vector<std::string>{"a0.5", "a0.5", "b0.5", "b0.5", "c1"}));
}

TEST_F(AudioTest, TheDevicePlaysWhatTheSourcesDo) {
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    ASSERT_TRUE(Audio::OpenDevice());
    source->Clip = MakeClip("a", 1, Wave());
    source->Play();
    Audio::PlayOnce(MakeClip("b", 1, Wave()));
    Audio::PlayOnce(MakeClip("broken", 1, "no sound"));
    Pass(0.0001, 0.0001);
    EXPECT_EQ(Audio::CountHeard(), 2);
    source->Stop();
    App::RunFrame(0.0001);
    EXPECT_EQ(Audio::CountHeard(), 1);
    Audio::CloseDevice();
    EXPECT_EQ(Audio::CountHeard(), 0);
}

// Whoever travels comes by a dozen of pieces of music.
TEST_F(AudioTest, MusicThatIsOverTakesNoMemoryForLong) {
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    ASSERT_TRUE(Audio::OpenDevice());
    const std::string music = Wave(30, 44100);
    std::vector<std::shared_ptr<AudioClip>> clips;
    for (int i = 0; i < 6; ++i) {
        clips.push_back(MakeClip("music", 30, music));
        source->Clip = clips.back();
        source->Play();
        Pass(0.0001, 0.0001);
        ASSERT_EQ(Audio::CountHeard(), 1) << i;
    }
    EXPECT_LT(Audio::MemoryTaken(), 25u << 20);
    source->Clip = clips.front();
    source->Play();
    Pass(0.0001, 0.0001);
    EXPECT_EQ(Audio::CountHeard(), 1) << "it is made ready again";
    Audio::CloseDevice();
}
