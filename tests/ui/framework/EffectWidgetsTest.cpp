// Effects that lie on other widgets: masks that cover an area, and trails that run around it.
#include "ui/framework/WidgetFixture.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/records/Sounds.h"
#include "ui/framework/widgets/EffectMaskSetting.h"
#include "ui/framework/widgets/LoadingScript.h"
#include "ui/framework/widgets/SimpleSoundPlay.h"
#include "ui/framework/widgets/TrailHighlighting.h"

using EffectWidgetsTest = WidgetFixture;

TEST_F(EffectWidgetsTest, AMaskTakesItsPlaceEachTimeItIsShown) {
    const auto area = RectTransform::Create("area", canvas);
    area->SetMeasuredSize({100, 50});
    const auto mask = RectTransform::Create("mask", canvas)->Object().AddComponent<EffectMaskSetting>();
    const auto effect = RectTransform::Create("effect", &mask->Object());
    mask->_List_RectTr = area;
    // The children named here are scaled against the mask, so that they don't grow with it. The
    // mask is 2 * 50 = 100 high, which gives the effect a height scale of 1 / 100 = 0.01.
    mask->scaleRollbackChilds.Add(&effect->Object());
    // The mask is twice as wide as the area that it covers.
    const auto width = [&] { return mask->Object().LocalScale().X; };
    App::RunFrames(3);
    EXPECT_EQ(width(), 200);
    EXPECT_FLOAT_EQ(effect->Object().LocalScale().Y, 0.01f);

    area->SetMeasuredSize({300, 50});
    area->SetAnchoredPosition({40, 0});
    mask->delayTime = 0.5f;
    // Switching the mask off and on makes it measure the area again, this time after the delay.
    mask->Object().SetActive(false);
    mask->Object().SetActive(true);
    App::RunFrames(4, 0.1);
    // Four frames make 0.4 seconds, less than the delay of 0.5, so the old width still stands.
    // Three more make 0.7, and the width becomes 2 * 300 = 600.
    EXPECT_EQ(width(), 200);
    App::RunFrames(3, 0.1);
    EXPECT_EQ(width(), 600);
    EXPECT_EQ(mask->Object().Position().X, area->Object().Position().X);
}

TEST_F(EffectWidgetsTest, ASignOfWaitingTurnsStepByStep) {
    const auto sign = RectTransform::Create("sign", canvas)->Object().AddComponent<LoadingScript>();
    sign->timeStep = 0.5f;
    sign->oneStepAngle = -30;
    // No full step of 0.5 seconds has passed yet, and the sign must not turn by a part of one.
    Pass(0.4);
    EXPECT_EQ(sign->Object().LocalRotation().EulerAngles().Z, 0);
    // After 1.2 seconds in all, two steps are complete: 2 * -30 = -60 degrees.
    Pass(0.8);
    // The angle may be given as 300 instead of -60. The difference of angles treats both as the
    // same direction.
    EXPECT_NEAR(DeltaAngle(sign->Object().LocalRotation().EulerAngles().Z, -60), 0, 0.01f);
}

TEST_F(EffectWidgetsTest, TrailsOfAGroupRunInStep) {
    auto make = [&] {
        auto object = RectTransform::Create("Trail", canvas);
        // The object is off while it is put together, so the trail first becomes active when its
        // dot, group and speed are set.
        object->Object().SetActive(false);
        auto dot = RectTransform::Create("Dot", &object->Object());
        dot->Object().AddComponent<Image>();
        auto trail = object->Object().AddComponent<TrailHighlighting>();
        trail->Element = &dot->Object();
        trail->nGroup = 3;
        trail->fSpeed = 300;
        return trail;
    };
    auto first = make(), second = make();
    first->Object().SetActive(true);
    App::RunFrames(77); // the first has got somewhere on its way
    // The second trail starts 77 frames late and must take over the places of the first, not begin
    // at its own start.
    second->Object().SetActive(true);
    for (int i = 0; i < first->Object().ChildCount(); ++i)
        EXPECT_EQ(first->Object().Child(i)->LocalPosition(), second->Object().Child(i)->LocalPosition());
    for (int i = 0; i < 5; ++i) {
        Vector3 at = first->Object().Child(i)->LocalPosition();
        // The greater of the two distances from the middle must be 50. A dot at (50, 20) is on the
        // edge, one at (20, 20) would be inside.
        EXPECT_FLOAT_EQ(std::max(std::abs(at.X), std::abs(at.Y)), 50); // on the edge of the rectangle
    }
    SceneObject::Destroy(Ref<SceneObject>(&first->Object()));
    // The frame lets the destruction take effect before the second trail looks for others of its
    // group.
    App::RunFrames(1);
    second->Object().SetActive(false);
    second->Object().SetActive(true); // it has no other trail to follow any more, and goes on all the same
}

TEST_F(EffectWidgetsTest, ThingsSoundWhenTheyComeOrGo) {
    const auto heard = [&] { return game->List_SoundReady.Count(); }; // all of them are still to come
    // The long delay keeps each sound in the list of waiting ones, where it can be counted.
    const auto sound = Make<SimpleSoundPlay>("soundname=Sound_UI_Yut Delay=9 PlayOnWake=false PlayOnDisable=true");
    EXPECT_EQ(heard(), 0);
    sound->Object().SetActive(false);
    EXPECT_EQ(heard(), 1);
    // The flag is changed after the part was made, so it must be read each time the object is
    // switched on.
    sound->PlayOnWake = true;
    sound->Object().SetActive(true);
    EXPECT_EQ(heard(), 2);
    // Play(false) must add nothing and Play(true) one sound, which takes the count from 2 to 3.
    for (const bool plays : {false, true}) sound->Play(plays);
    EXPECT_EQ(heard(), 3);
}
