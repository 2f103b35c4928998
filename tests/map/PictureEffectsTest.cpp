// Effects over the whole picture: death, danger, blows, waves and sparks.
#include "world/FieldManageTest.h"

#include "engine/world/ParticleSystem.h"
#include "engine/world/PostProcessing.h"
#include "engine/world/Ripple.h"
#include "map/ParticlePlayer.h"
#include "map/PostProcessManage.h"
#include "map/Shockwave.h"

// The player looks through a camera.
class PictureEffectsTest : public FieldManageTest {
protected:
    void SetUp() override {
        FieldManageTest::SetUp();
        const Ref<SceneObject> camera = SceneObject::Create("Camera");
        profile = camera->AddComponent<PostProcessing>()->Profile;
        // The manager changes the profile of the PostProcessing on the same object, so the tests
        // call look and read the results from profile.
        look = camera->AddComponent<PostProcessManage>();
    }

    std::shared_ptr<VolumeProfile> profile;
    Ref<PostProcessManage> look;
};

TEST_F(PictureEffectsTest, DeathTurnsThePictureGreyByAndBy) {
    const auto& grey = profile->GrayScale;
    look->SetDie(true);
    Pass(0.4, 0.02);
    // The grey waits before it begins: nothing after 0.4 seconds, a part after 0.8, and all of it
    // after 1.2.
    EXPECT_EQ(grey.Amount, 0);
    Pass(0.4, 0.02);
    EXPECT_TRUE(grey.Amount > 0 && grey.Amount < 1) << grey.Amount;
    look->SetDie(true); // a second death doesn't start it anew
    Pass(0.4, 0.02);
    // Had the second call started it anew, only 0.4 seconds would have passed and the amount would
    // still be 0.
    EXPECT_EQ(grey.Amount, 1);
    look->SetDie(false);
    EXPECT_FALSE(grey.IsActive);
}

TEST_F(PictureEffectsTest, InDangerTheRimPulses) {
    const auto& rim = profile->Vignette;
    // Without a danger before it, this call leaves the rim at 0. After a danger, the same call
    // brings back UsualRim.
    look->SetDanger(false);
    EXPECT_EQ(rim.Smoothness, 0);
    look->SetDanger(true);
    // The rim is at its widest after one RimTurnsAfter and back at its narrowest after the next.
    Pass(look->RimTurnsAfter);
    EXPECT_NEAR(rim.Smoothness, look->WideRim, 0.03f);
    Pass(look->RimTurnsAfter);
    EXPECT_NEAR(rim.Smoothness, look->NarrowRim, 0.03f);
    look->SetDanger(false);
    EXPECT_EQ(rim.Smoothness, look->UsualRim);
    EXPECT_EQ(rim.Tint, Color::Black);
}

TEST_F(PictureEffectsTest, BlowsPassFromThePicture) {
    const float &bulge = profile->LensDistortion.Intensity, &shine = profile->Bloom.Intensity;
    // The numbers are the peak of the bulge, the peak of the shine and the seconds until both are
    // gone. After 0.1 seconds they are on their way, after 0.6 they are back at 0.
    look->Beat(0.4f, 2, 0.5f);
    Pass(0.1, 0.02);
    EXPECT_TRUE(bulge > 0.1f && bulge < 0.4f);
    EXPECT_TRUE(shine > 0.5f && shine < 2);
    Pass(0.5, 0.02);
    EXPECT_TRUE(bulge == 0 && shine == 0);
    // Unlike a beat, a swell stays: it goes from 0 to 9 in 0.2 seconds and is still at 9 after
    // 0.3.
    look->Swell(0, 9, 0.2f);
    Pass(0.3, 0.02);
    EXPECT_EQ(shine, 9);
}

TEST_F(PictureEffectsTest, TheBlurOfADialogOutlastsThatOfARevival) {
    constexpr float OfDialogs = 50;
    const auto& blur = profile->DepthOfField;
    look->SetDie(true);
    // Coming back to life brings a blur of its own, with another focal length than that of
    // dialogs.
    look->SetDie(false);
    Pass(0.2, 0.02);
    EXPECT_TRUE(blur.IsActive && blur.FocalLength != OfDialogs);
    look->SetConfirmUI(true);
    Pass(0.1, 0.02);
    EXPECT_EQ(blur.FocalLength, OfDialogs);
    // Long enough for the blur of the revival to run out. Its end must not take away the one the
    // dialog still needs.
    Pass(2, 0.02);
    EXPECT_TRUE(blur.IsActive && blur.FocalLength == OfDialogs);
    look->SetConfirmUI(false);
    EXPECT_FALSE(blur.IsActive);
}

TEST_F(PictureEffectsTest, AShockwaveGrowsOnceAndThinsOut) {
    const Ref<SceneObject> object = SceneObject::Create("wave");
    const Ref<Shockwave> wave = object->AddComponent<Shockwave>();
    const Ref<Ripple> ring = wave->_Renderer;
    const float width = ring->Width;
    EXPECT_TRUE(ring->IsEnabled());
    // The three waits add up to 0.5, 0.9 and 1.1 of _PlayTime: the ring grows at its full width,
    // then gets thinner, and at last is gone.
    Pass(0.5 * wave->_PlayTime, 0.01);
    const float half = ring->Reach;
    EXPECT_GT(half, 0);
    EXPECT_EQ(ring->Width, width);
    Pass(0.4 * wave->_PlayTime, 0.01);
    EXPECT_GT(ring->Reach, half);
    EXPECT_LT(ring->Width, width);
    Pass(0.2 * wave->_PlayTime, 0.01);
    EXPECT_FALSE(ring->IsEnabled());
    object->SetActive(false);
    // Set while the object is off, because the wave starts again when it is switched on. The ring
    // is hidden after 0.2 seconds and seen after 0.4.
    wave->_DelayTime = 0.3f;
    object->SetActive(true);
    Pass(0.2, 0.01);
    EXPECT_FALSE(ring->IsEnabled());
    Pass(0.2, 0.01);
    EXPECT_TRUE(ring->IsEnabled());
}

TEST_F(PictureEffectsTest, SparksSwellAndDieAway) {
    const Ref<SceneObject> object = SceneObject::Create("sparks");
    const Ref<ParticleSystem> particles = object->AddComponent<ParticleSystem>();
    const Ref<ParticlePlayer> player = object->AddComponent<ParticlePlayer>();
    player->Play();
    // Play starts without sparks; they come once SetRateOverTime lets the rate rise.
    EXPECT_EQ(particles->EmissionRate, 0);
    player->SetRateOverTime();
    Pass(1, 0.02);
    const float risen = particles->EmissionRate;
    EXPECT_TRUE(risen > 0 && risen < player->rateoverTime) << risen;
    player->ReduceRateOverTime();
    Pass(0.5, 0.02);
    EXPECT_LT(particles->EmissionRate, risen);
    EXPECT_TRUE(particles->IsPlaying());
    // The rate must turn around from where it is. A fall that still ran on would stop the sparks
    // in the end.
    player->SetRateOverTime(); // the sparks grow again before they have gone out
    Pass(9, 0.02);
    EXPECT_NEAR(particles->EmissionRate, player->rateoverTime, 0.02f);
    player->ReduceRateOverTime();
    Pass(9, 0.02);
    // When the rate has fallen all the way, the particle system itself is stopped too.
    EXPECT_FALSE(particles->IsPlaying());
}
