#include "InterfaceTest.h"
#include "engine/ClassInfo.h"
#include "engine/template/Templates.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/TextManage.h"
#include "game/enums/World.h"
#include "ui/framework/widgets/InputFieldCheck.h"
#include "ui/framework/widgets/RangeSlider.h"
#include "ui/framework/widgets/SafeAreaFilter.h"
#include "ui/framework/widgets/SimpleWaits.h"
#include "ui/framework/widgets/TimeOnOff.h"
#include "ui/framework/widgets/TypeWriterEffect.h"
#include "ui/framework/widgets/UIMultiScrollRectClass.h"
#include "ui/framework/widgets/WaitAndFadeOut_CanvasGroup.h"

namespace {
class LayoutWidgetsTest : public InterfaceTest {
protected:
    void SetUp() override {
        InterfaceTest::SetUp();
        Input::SetScreenSize({1920, 1080});
    }
    Ref<RangeSlider> MakeRange() {
        Templates::ReadFolder("content/layout/widgets");
        Templates::SetLayout("Test", "box\n  RangeSlider anchor=center size=1044,48\n");
        const auto range = Templates::Make("Test", &Screen->Object())->GetComponentInChildren<RangeSlider>();
        App::RunFrames(2);
        return range;
    }
};
} // namespace

TEST_F(LayoutWidgetsTest, RangesAreDraggedAsAWhole) {
    const auto range = MakeRange();
    range->SetMax(0.6f);
    range->SetMin(0.4f);
    List<float> told;
    range->onMaxValueChanged.Add([&](float value) { told.Add(value); });
    const Vector2 middle = MiddleOf(range->m_FillRect->Object());
    Drag(middle, middle + Vector2{900, 0});
    EXPECT_NEAR(range->CurMinValue(), 0.8f, 1e-4f);
    EXPECT_EQ(range->CurMaxValue(), 1);
    EXPECT_EQ(told[told.Count() - 1], 1);

    // The nearer end comes to a press beside the range, and no end passes the other.
    const Vector2 track = MiddleOf(*range->BackGround);
    Input::Tap(track);
    App::RunFrames(2);
    EXPECT_NEAR(range->CurMinValue(), 0.5f, 0.01f);
    EXPECT_EQ(range->CurMaxValue(), 1);
    Drag(MiddleOf(range->m_Rect_maxHandle->Object()), track - Vector2{400, 0});
    EXPECT_EQ(range->CurMaxValue(), range->CurMinValue());
    const float apart = range->m_Rect_maxHandle->AnchorMin().X - range->m_Rect_minHandle->AnchorMin().X;
    EXPECT_NEAR(apart, 0.6f, 1e-4f) << "both can still be taken";
}

TEST_F(LayoutWidgetsTest, RangesOfWholeNumbers) {
    const auto range = MakeRange();
    range->m_WholeNumbers = true;
    range->SetMaxValue(10);
    for (auto [wanted, value] : {std::pair(4.4f, 4.f), {4.5f, 4.f}, {5.5f, 6.f}, {99.f, 10.f}}) {
        range->SetMax(wanted);
        EXPECT_EQ(range->CurMaxValue(), value) << wanted;
    }
    range->SetMaxValue(3);
    EXPECT_EQ(range->CurMaxValue(), 3);
    range->SetMaxValue(-5);
    EXPECT_EQ(range->MaxValue(), 0);
    EXPECT_EQ(range->NomalizedCurMaxValue(), 0);
}

TEST_F(LayoutWidgetsTest, EntriesEndWhereTheirRoomDoes) {
    const auto field = Make<InputField>("Field", {0, 0, 200, 50});
    const auto check = field->Object().AddComponent<InputFieldCheck>();
    check->_InputField = field;
    check->iLimitByte = 5;
    struct Case {
        const char *Typed, *Kept;
        int Limit;
    };
    for (const Case& each :
         {Case{"abcd가", "abcd가", 5}, {"가나다라", "가나다", 3}, {"abc", "abc", 0}, {"ab😀😀", "ab😀", 4}}) {
        field->Limit = 0;
        field->SetText(each.Typed);
        check->StringCheck();
        EXPECT_EQ(field->GetText(), each.Kept);
        EXPECT_EQ(field->Limit, each.Limit) << each.Typed;
    }
}

TEST_F(LayoutWidgetsTest, TheInterfaceKeepsClearOfBars) {
    Input::SetScreenSize({2400, 1080});
    const Ref<SceneObject> box = Box("Fitted", {0, 0, 10, 10});
    const auto filter = box->AddComponent<SafeAreaFilter>();
    EXPECT_EQ(Screen->ReferenceSize.X, 1920);
    Device().BarLeft = 100;
    Input::SetScreenSize({2400, 1000});
    App::RunFrames(2);
    EXPECT_NEAR(box->Rectangle()->AnchorMin().X, 100 / 2400.f, 1e-5f);
    EXPECT_NEAR(Screen->ReferenceSize.X, 2003.48f, 0.01f);
}

TEST_F(LayoutWidgetsTest, DragsAcrossAListMoveTheOneAround) {
    const auto outer = Make<ScrollView>("Outer", {0, 0, 400, 400});
    outer->Horizontal = false;
    outer->Content = Box("Content", {0, 0, 400, 900}, &outer->Object())->GetComponent<RectTransform>();
    const auto inner = Make<UIMultiScrollRectClass>("Inner", {0, 0, 400, 900}, &outer->Content->Object());
    inner->Vertical = false;
    inner->Content = Box("Row", {0, 0, 2000, 900}, &inner->Object())->GetComponent<RectTransform>();
    const auto places = [&] {
        return std::pair(inner->Content->AnchoredPosition().X, outer->Content->AnchoredPosition().Y);
    };
    App::RunFrames(2);
    const auto before = places();
    Drag({200, 100}, {200, 260}, 8);
    EXPECT_EQ(places().first, before.first);
    EXPECT_NE(places().second, before.second);
    App::RunFrames(200);
    const auto between = places();
    Drag({300, 100}, {100, 100}, 8);
    EXPECT_NE(places().first, between.first);
    EXPECT_EQ(places().second, between.second);
}

TEST_F(LayoutWidgetsTest, WhatWaitsStartsAnewEachTime) {
    const Ref<SceneObject> later = Box("Later", {0, 0, 10, 10}), box = Box("Box", {0, 0, 10, 10});
    box->SetActive(false);
    const auto fade = box->AddComponent<SimpleImageFadeIn>();
    fade->childs = {later};
    fade->fadeInSpeed = 1;
    for (int round = 0; round < 2; ++round) {
        box->SetActive(true);
        EXPECT_FALSE(later->ActiveSelf());
        App::RunFrames(90); // a second of rest, then half of the way
        EXPECT_NEAR(box->GetComponent<Image>()->GetColor().A, 0.5f, 0.1f);
        App::RunFrames(60);
        EXPECT_TRUE(later->ActiveSelf());
        box->SetActive(false);
    }
}

TEST_F(LayoutWidgetsTest, ShownByTheClock) {
    const Ref<SceneObject> box = Box("Box", {0, 0, 100, 100}), light = Box("Light", {0, 0, 10, 10}, box);
    box->SetActive(false);
    box->AddComponent<TimeOnOff>()->Target = light;
    const auto label = RectTransform::Create("Label", box)->Object().AddComponent<Text>();
    label->Object().AddComponent<TypeWriterEffect>()->strFullText = "주막에";
    box->AddComponent<WaitAndFadeOut_CanvasGroup>();
    const auto group = box->AddComponent<CanvasGroup>();
    for (int round = 0; round < 2; ++round) {
        light->SetActive(true);
        box->SetActive(true);
        App::RunFrames(9); // 0.15 s
        EXPECT_EQ(label->GetText(), "주");
        App::RunFrames(15);
        EXPECT_EQ(label->GetText(), "주막에");
        EXPECT_TRUE(light->ActiveSelf());
        App::RunFrames(15); // 0.65 s
        EXPECT_FALSE(light->ActiveSelf());
        App::RunFrames(30);
        EXPECT_TRUE(light->ActiveSelf());
        EXPECT_EQ(group->Alpha(), 1);
        App::RunFrames(141); // 3.5 s
        EXPECT_NEAR(group->Alpha(), 0.5f, 0.05f);
        App::RunFrames(40);
        EXPECT_FALSE(box->ActiveSelf());
    }
}

TEST(TextManageTest, MissingTextsAreSeen) {
    EXPECT_EQ(TextManage::GetLocalizationString("NO.SUCH.TEXT"), "???");
    EXPECT_EQ(TextManage::PVPRankRecive(0), "-");
}
