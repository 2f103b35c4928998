// Small widgets of the game: masks of effects, reels, speech, trails and tabs.
#include "ui/framework/WidgetFixture.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/widgets/EffectMaskSetting.h"
#include "ui/framework/widgets/SlotReel.h"
#include "ui/framework/widgets/TrailHighlighting.h"
#include "world/SpeechBubble.h"

using GameWidgetsTest = WidgetFixture;

TEST_F(GameWidgetsTest, AMaskTakesItsPlaceEachTimeItIsShown) {
    const auto area = RectTransform::Create("area", canvas);
    area->SetSize({100, 50});
    const auto mask = RectTransform::Create("mask", canvas)->Object().AddComponent<EffectMaskSetting>();
    const auto effect = RectTransform::Create("effect", &mask->Object());
    mask->_List_RectTr = area;
    // The effect is a child of the mask and would be stretched along with it. It gets the inverse
    // scale, 1 / (2 * 50) = 0.01 in height.
    mask->scaleRollbackChilds.Add(&effect->Object());
    const auto width = [&] { return mask->Object().LocalScale().X; };
    App::RunFrames(3);
    EXPECT_EQ(width(), 200);
    EXPECT_FLOAT_EQ(effect->Object().LocalScale().Y, 0.01f);

    area->SetSize({300, 50});
    area->SetAnchoredPosition({40, 0});
    mask->delayTime = 0.5f;
    // The new size and place of the area are picked up when the mask is shown again, once
    // delayTime is over.
    mask->Object().SetActive(false);
    mask->Object().SetActive(true);
    for (int i = 0; i < 4; ++i) App::RunFrame(0.1);
    // 0.4 of the 0.5 seconds have passed, so the mask still has the width for the old area, 2 *
    // 100.
    EXPECT_EQ(width(), 200);
    for (int i = 0; i < 3; ++i) App::RunFrame(0.1);
    EXPECT_EQ(width(), 600);
    EXPECT_EQ(mask->Object().Position().X, area->Object().Position().X);
}

TEST_F(GameWidgetsTest, TheReelRestsOnWhatWasWon) {
    auto reel = Make<SlotReel>("anchor=center size=199,199");
    int ends = 0;
    // One reel does all the spins, so Init must clear what the spin before left behind. Results at
    // different places of the strip show that the stop depends on the number.
    for (ReelSpin type : {ReelSpin::Normal, ReelSpin::Special})
        for (int won : {0, 3, 8}) {
            reel->Init(won, [&] { ++ends; });
            reel->StartReel(type);
            App::RunFrames(60 * 9);
            // The won picture stands in the middle of the window.
            Vector3 picture = reel->Items[won]->Object().Position(), window = reel->Object().Position();
            EXPECT_NEAR(picture.Y, window.Y, 1) << (type == ReelSpin::Special ? "special " : "normal ") << won;
        }
    // Two kinds of spin with three results each make six ends. A callback that came twice for a
    // spin would show here.
    EXPECT_EQ(ends, 6);
    reel->Init(2, [&] { ++ends; });
    reel->StartReel(ReelSpin::Normal);
    // A single frame may jump over the whole spin. The end must still be reached, and be reported
    // just once.
    App::RunFrames(3, 5); // frames as long as the spin
    App::RunFrames(60);
    EXPECT_EQ(ends, 7);
}

TEST_F(GameWidgetsTest, SpeechFadesAndBreaksBetweenCharacters) {
    auto bubble = Make<SpeechBubble>();
    bubble->Show(std::string(24, 'a') + "😀b");
    // The line breaks after 24 characters. The next one takes four bytes in UTF-8, so a break that
    // counted bytes could cut it in two.
    EXPECT_EQ(bubble->speech->GetText(), std::string(24, 'a') + "\n😀b");
    std::string sentence;
    for (int i = 0; i < 60; ++i) sentence += "말";
    bubble->Show(sentence);
    // The box has to be at least as high as the whole text needs, or the text would have to shrink
    // to fit.
    EXPECT_GE(bubble->speech->Rectangle().Height(), bubble->speech->PreferredHeight()); // nothing is drawn smaller
    const float whole = bubble->Object().Rectangle()->Width();
    bubble->Show("안녕하신가");
    // The bubble is used again and must not keep the width of the long sentence.
    EXPECT_LT(bubble->Object().Rectangle()->Width(), whole / 2);
    EXPECT_EQ(bubble->speech->GetText(), "안녕하신가");
    App::RunFrames(85, 0.1);
    // After 8.5 seconds the bubble is partly faded, between 0.49 and 0.71. After 9.3 seconds it
    // has switched itself off.
    EXPECT_NEAR(bubble->cgroup->Alpha(), 0.6f, 0.11f);
    App::RunFrames(8, 0.1);
    EXPECT_FALSE(bubble->Object().ActiveSelf());
}

TEST_F(GameWidgetsTest, TrailsOfAGroupRunInStep) {
    auto make = [&] {
        auto object = RectTransform::Create("Trail", canvas);
        // Nothing of the trail may start before its dot, group and speed are set, so the object is
        // off until then.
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
    App::RunFrames(77);
    // The first trail is 77 frames ahead. Equal places right after the start mean that the second
    // one took them from its group.
    second->Object().SetActive(true);
    for (int i = 0; i < first->Object().ChildCount(); ++i)
        EXPECT_EQ(first->Object().Child(i)->LocalPosition(), second->Object().Child(i)->LocalPosition());
    for (int i = 0; i < 5; ++i) {
        Vector3 at = first->Object().Child(i)->LocalPosition();
        // On a vertical edge X is 50 or -50, on a horizontal one Y is. The greater distance is
        // therefore 50 all the way round.
        EXPECT_FLOAT_EQ(std::max(std::abs(at.X), std::abs(at.Y)), 50); // on the rectangle
    }
    SceneObject::Destroy(Ref<SceneObject>(&first->Object()));
    App::RunFrames(1);
    // Starting again, the trail must not use the destroyed one as its model.
    second->Object().SetActive(false);
    second->Object().SetActive(true);
}

TEST_F(GameWidgetsTest, TabsAreGreyButForTheChosen) {
    List<Ref<Text>> labels;
    List<Ref<SceneObject>> marks;
    for (int i = 0; i < 3; ++i) {
        labels.Add(RectTransform::Create("Label", canvas)->Object().AddComponent<Text>());
        // There is one mark fewer than there are labels, so PaintTabs has to manage with lists of
        // different lengths.
        if (i < 2) marks.Add(SceneObject::Create("Mark", canvas));
    }
    PaintTabs(labels, marks, 1);
    Color grey, yellow;
    Color::TryParse("#989898", grey);
    Color::TryParse("#F1C77E", yellow);
    EXPECT_EQ(labels[0]->GetColor(), grey);
    EXPECT_EQ(labels[1]->GetColor(), yellow);
    EXPECT_TRUE(!marks[0]->ActiveSelf() && marks[1]->ActiveSelf());
}
