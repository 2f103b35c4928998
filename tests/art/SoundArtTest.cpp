// The sounds that the client makes itself, by words in their names.
#include "art/SoundArt.h"
#include "EngineTest.h"
#include "engine/Assets.h"
#include "engine/SceneObject.h"

using SoundArtTest = EngineTest;

// As with pictures, a pack may leave sounds to the client.
TEST_F(SoundArtTest, SoundsAreMadeForTheirNames) {
    constexpr size_t Header = 44, BytesOfSample = 2; // of a wave
    constexpr float SamplesInASecond = 22050;
    auto source = SceneObject::Create("music")->AddComponent<AudioSource>();
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    ASSERT_TRUE(Audio::OpenDevice());
    for (const char* name : {"Sound_Hit", "Sound_Levelup", "Something_else"}) {
        source->Clip = AudioClip::FromPack({name, "clip", "{}"});
        EXPECT_GT(source->Clip->Length, 0.1f);
        const std::string wave = SoundArt::Make(name);
        EXPECT_EQ(wave, SoundArt::Make(name));
        const size_t samples = (wave.size() - Header) / BytesOfSample;
        EXPECT_NEAR(static_cast<float>(samples) / SamplesInASecond, source->Clip->Length, 0.01f);
        source->Play();
        Pass(0.0001, 0.0001); // one frame, so short that nothing ends
        EXPECT_EQ(Audio::CountHeard(), 1) << name;
        source->Stop();
        App::RunFrame(0);
    }
    Audio::CloseDevice();
    EXPECT_EQ(SoundArt::Make("Sound_Riding_Run").size(), SoundArt::Make("Sound_Riding").size()) << "hooves, not feet";
    EXPECT_EQ(SoundArt::Make("Sound_UI_Window").size(), SoundArt::Make("Sound_UI_Open").size()) << "no wind";
    EXPECT_FALSE(AudioClip::FromPack({"Silence", "clip", R"({"length": 2})"})->IsMade);
}
