// The widgets that know the game: messages, cool-downs, time limits, sliders of a range, reels and speech.
#include "EngineTest.h"
#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/PageScroller.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/world/AnimationTable.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/Quests.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestHelp.h"
#include "ui/framework/AutoMode.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowRules.h"
#include "ui/framework/widgets/CoolTimeCon.h"
#include "ui/framework/widgets/CoolTimeImage.h"
#include "ui/framework/widgets/DualHandleSlider.h"
#include "ui/framework/widgets/EffectMaskSetting.h"
#include "ui/framework/widgets/Quest_TimeLimit.h"
#include "ui/framework/widgets/RangeSlider.h"
#include "ui/framework/widgets/SimpleTimeLimit.h"
#include "ui/framework/widgets/SlotReel.h"
#include "ui/framework/widgets/SwipeBar.h"
#include "ui/framework/widgets/TrailHighlighting.h"
#include "world/SpeechBubble.h"

class TestSlot : public AutoUseSlot {
public:
    int Auto = 0;
    void AutoOn() override { Auto = 1; }
    void AutoOff() override { Auto = -1; }
    TestSlot() : AutoUseSlot(Steps::None) {}
};
COMPONENT(TestSlot, AutoUseSlot, FIELDS(), ACTIONS())

namespace {
class GameWidgetsTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Input::SetScreenSize({1920, 1080});
        Templates::ReadFolder("content/layout");
        canvas = SceneObject::Create("Canvas");
        canvas->AddComponent<Canvas>();
        game = SceneObject::Create("Game")->AddComponent<GameMain>();
        GameMain::Instance = game;
        game->bsystemmsg = true;
        manager = SceneObject::Create("UIManager")->AddComponent<UIManager>();
        UIManager::instance = manager;
    }
    template <typename T>
    Ref<T> Make(const std::string& attributes = "") {
        std::string name = ClassInfo::Find(typeid(T))->Name;
        Templates::SetLayout("Test", "box\n  " + name + " " + attributes + "\n");
        Ref<T> made = Templates::Make("Test", canvas)->GetComponentInChildren<T>(true);
        App::RunFrames(2);
        return made;
    }
    static std::vector<std::string> ShownTexts(const Ref<SceneObject>& below) {
        std::vector<std::string> texts;
        for (const Ref<Text>& text : below->GetComponentsInChildren<Text>()) texts.push_back(text->GetText());
        return texts;
    }
    Ref<SceneObject> canvas;
    Ref<GameMain> game;
    Ref<UIManager> manager;
};
} // namespace

TEST_F(GameWidgetsTest, CountDownsFollowTheServersClock) {
    auto clock = CountDown::ServerNow;
    uint32_t now = 1000;
    CountDown::ServerNow = [&] { return now; };
    auto window = Make<SimpleAlarmManager>();
    CountDown count;
    std::vector<int64_t> told;
    count.Start(*window, 1003, [&](int64_t left) { told.push_back(left); });
    for (int i = 0; i < 6; ++i) {
        ++now;
        App::RunFrames(61);
    }
    EXPECT_EQ(told, (std::vector<int64_t>{3, 2, 1, 0}));
    EXPECT_FALSE(count.IsRunning());
    EXPECT_EQ(CountDown::SecondsUntil(5), 0); // long past
    CountDown::ServerNow = clock;
}

TEST_F(GameWidgetsTest, AMessageOfAHiddenScreenDoesntStayThere) {
    auto messages = Make<SimpleAlarmManager>();
    canvas->SetActive(false);
    messages->SetAllowedAlarm("늦은 소식");
    canvas->SetActive(true);
    for (int i = 0; i < messages->RectTransform->ChildCount(); ++i)
        EXPECT_FALSE(messages->RectTransform->Child(i)->ActiveSelf());
}

TEST_F(GameWidgetsTest, AutoModeSendsOneByOneAndEndsWithItsReason) {
    auto window = Make<SimpleAlarmManager>();
    manager->SimpleAlarmManager_ = window;
    AutoMode run;
    int sent = 0, left = 3, ended = 0;
    auto start = [&] {
        run.Start(*window, {.Next = [&] { return left > 0 ? AutoMode::GoOn() : AutoMode::End("재료 부족"); },
                            .Send =
                                [&] {
                                    ++sent, --left;
                                    Requests::Await(PROTOCOL::CM_GEM_COMBINE, {});
                                },
                            .Pause = 0.5f,
                            .Ended = [&] { ++ended; }});
    };
    start();
    App::RunFrames(200);
    EXPECT_EQ(sent, 1); // no answer yet
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrames(20);
    EXPECT_EQ(sent, 1); // its effect plays
    App::RunFrames(20);
    EXPECT_EQ(sent, 2);
    start(); // it runs already
    EXPECT_EQ(sent, 2);
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrames(40);
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrames(40);
    EXPECT_EQ(std::tuple(sent, ended, run.IsRunning()), std::tuple(3, 1, false));
    EXPECT_EQ(ShownTexts(&window->Object()), std::vector<std::string>{"재료 부족"});
    left = 5;
    start();
    run.Stop();
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrames(60);
    EXPECT_EQ(std::tuple(sent, ended, run.IsRunning()), std::tuple(4, 2, false));
    start();
    Requests::EndAll(RequestEnd::Refused);
    App::RunFrames(60);
    EXPECT_EQ(std::tuple(sent, ended, run.IsRunning()), std::tuple(5, 3, false));
}

TEST_F(GameWidgetsTest, ToastsRepeatOnlyAfterAWhile) {
    AnimationTable::Read(R"({"clips": {"SimpleAlarm": {"length": 4.5}}})");
    auto toasts = Make<SimpleAlarmManager>();
    manager->SimpleAlarmManager_ = toasts;
    auto shown = [&] { return ShownTexts(&toasts->Object()); };
    for (const char* text : {"a", "a", "b"}) GameScreen::Toast(text);
    EXPECT_EQ(shown(), std::vector<std::string>{"a"});
    App::RunFrames(70);
    EXPECT_EQ(shown(), std::vector<std::string>{"b"});
    App::RunFrames(60 * 5);
    EXPECT_TRUE(shown().empty());
    GameScreen::Toast("a");
    EXPECT_EQ(shown(), std::vector<std::string>{"a"});
    App::RunFrames(60 * 5);
    toasts->SetBigAlarm("!", true);
    EXPECT_EQ(shown(), std::vector<std::string>{"!"}) << "the big one";
    toasts->BigAlarmOff();
    App::RunFrames(2);
    EXPECT_TRUE(shown().empty());
    Game().dic_HideUI.Add(enum_UICon::UICon_WorldMap, true);
    EXPECT_TRUE(IsHiddenByServer(enum_UICon::UICon_WorldMap));
    EXPECT_FALSE(IsHiddenByServer(enum_UICon::UICon_Inven));
    EXPECT_EQ(shown().size(), 1u);
}

TEST_F(GameWidgetsTest, CoolDownsRunOutAndGoOnAfterHiding) {
    auto image = Make<CoolTimeImage>();
    image->SetCoolTime(Clock::RealTime() + 10, 10);
    App::RunFrames(60 * 4);
    image->Object().SetActive(false);
    App::RunFrames(60 * 4);
    image->Object().SetActive(true);
    App::RunFrames(1);
    EXPECT_NEAR(image->_CoolImage->FillAmount(), 0.2f, 0.01f);
    EXPECT_EQ(image->_Text_Cool->GetText(), "2");
    App::RunFrames(60 * 3);
    EXPECT_EQ(image->_Text_Cool->GetText(), "");
    EXPECT_EQ(image->_CoolImage->FillAmount(), 0);

    auto potion = Make<CoolTimeCon>();
    potion->SetCool(4);
    App::RunFrames(60);
    potion->SetCool(4); // takes the place of the first; two would run at double speed
    App::RunFrames(60 * 2);
    EXPECT_NEAR(potion->Image_Cool->FillAmount(), 0.5f, 0.02f);
    App::RunFrames(60 * 2 + 5);
    EXPECT_FALSE(potion->Image_Cool->Object().ActiveSelf());
    potion->SetPkCool(5'400'000);
    EXPECT_EQ(potion->_Text_Cool->GetText(), "01:30:00");
}

TEST_F(GameWidgetsTest, TheTimeLimitHidesItself) {
    auto limit = Make<Quest_TimeLimit>();
    limit->TimeLimit(5'400'000, "산적을 물리치세요");
    EXPECT_EQ(limit->Text_TimeLimit->GetText(), "01:30:00");
    limit->TimeLimit(2000, "");
    App::RunFrames(60 * 3);
    EXPECT_FALSE(limit->IsCounting() || limit->_Obj_TimeLimit->ActiveSelf());
}

TEST_F(GameWidgetsTest, AButtonStaysWhileSomebodyListens) {
    const auto panel = Make<Quest_TimeLimit>();
    int presses = 0;
    EXPECT_TRUE(panel->AddButtonLisner("map", [&] { presses++; }));
    EXPECT_FALSE(panel->AddButtonLisner("map", [&] { presses += 10; }));
    EXPECT_TRUE(panel->AddButtonLisner("quest", [&] { presses += 100; }));
    panel->SetButton("던전 포기", "");
    panel->OnClick();
    EXPECT_EQ(presses, 101);
    EXPECT_TRUE(panel->RemoveLisner("quest"));
    EXPECT_TRUE(panel->_Obj_Button->ActiveSelf());
    panel->Clear_On_MapLoad();
    panel->OnClick();
    EXPECT_EQ(presses, 101);
    EXPECT_FALSE(panel->_Obj_Button->ActiveSelf());
}

TEST_F(GameWidgetsTest, TheMessageUnderAButtonIsSeen) {
    const auto panel = Make<Quest_TimeLimit>();
    const SceneObject& message = panel->Text_EscapeMsg->Object();
    panel->SetButton("던전 포기", "지금 나가면 보상이 없습니다.");
    EXPECT_TRUE(message.ActiveSelf());
    panel->Clear_On_MapLoad();
    EXPECT_FALSE(message.ActiveSelf());
}

TEST_F(GameWidgetsTest, TheSecondTimeLimitKeepsTheUnitsThatItBeganWith) {
    const auto limit = Make<SimpleTimeLimit>();
    for (const auto& [milliseconds, text] :
         {std::pair(5'400'000u, "1시간 30분"), {61'500u, "1분 1초"}, {59'500u, "59초"}}) {
        limit->TimeLimit(milliseconds, "");
        EXPECT_EQ(limit->Text_TimeLimit->GetText(), text);
    }
    limit->OffTimeLimit();
    EXPECT_FALSE(limit->_Obj_TimeLimit->ActiveSelf());
}

TEST_F(GameWidgetsTest, AMaskTakesItsPlaceEachTimeItIsShown) {
    const auto area = RectTransform::Create("area", canvas);
    area->SetSize({100, 50});
    const auto mask = RectTransform::Create("mask", canvas)->Object().AddComponent<EffectMaskSetting>();
    const auto effect = RectTransform::Create("effect", &mask->Object());
    mask->_List_RectTr = area;
    mask->scaleRollbackChilds.Add(&effect->Object());
    const auto width = [&] { return mask->Object().LocalScale().X; };
    App::RunFrames(3);
    EXPECT_EQ(width(), 200);
    EXPECT_FLOAT_EQ(effect->Object().LocalScale().Y, 0.01f);

    area->SetSize({300, 50});
    area->SetAnchoredPosition({40, 0});
    mask->delayTime = 0.5f;
    mask->Object().SetActive(false);
    mask->Object().SetActive(true);
    for (int i = 0; i < 4; ++i) App::RunFrame(0.1);
    EXPECT_EQ(width(), 200);
    for (int i = 0; i < 3; ++i) App::RunFrame(0.1);
    EXPECT_EQ(width(), 600);
    EXPECT_EQ(mask->Object().Position().X, area->Object().Position().X);
}

TEST_F(GameWidgetsTest, HelpForAQuestIsOfferedOnItsMap) {
    auto& table = TextDataHolder::GetTextData_QuestHelp().Dic_QuestHelp;
    _TextData_QuestHelp help;
    table.Set(TextData_QuestHelp::MakeKey(101, 0, 3), &help);
    const auto panel = Make<Quest_TimeLimit>();
    const auto isOffered = [&](int map) {
        game->MyMapIndex = map;
        panel->ActiveQuestHelp();
        return panel->_Obj_Help->ActiveSelf();
    };
    game->mainQuest->iQuestIndex = 3;
    EXPECT_TRUE(isOffered(101));
    EXPECT_FALSE(isOffered(102));
    game->mainQuest->IsClear = true;
    EXPECT_FALSE(isOffered(101));
    table.Clear();
}

TEST_F(GameWidgetsTest, StepsAreChosenBetweenTwoHandles) {
    auto range = Make<DualHandleSlider>("anchor=center size=700,20");
    const int most = std::max(game->MAX_REINFORCEMENT(), 1);
    range->SetValue(99, -3);
    EXPECT_EQ(range->CurMinValue(), 0);
    EXPECT_EQ(range->CurMaxValue(), most);
    EXPECT_EQ(range->_Text_MaxValue->GetText(), std::to_string(most));
    range->SetValue(2, 1);
    range->SetValue(5, 4); // past what was chosen before
    EXPECT_EQ(range->CurMinValue(), 4);
    EXPECT_EQ(range->_Text_MinValue->GetText(), "4");
    range->ClickMinValue(9);
    EXPECT_EQ(range->CurMinValue(), 5); // the ends have changed places
}

TEST_F(GameWidgetsTest, ARangeIsDraggedByItsEndsItsMiddleAndItsTrack) {
    const auto range = Make<RangeSlider>("anchor=center size=1000,20");
    range->SetMaxValue(100);
    float toldMin = -1, toldMax = -1;
    range->onMinValueChanged.Add([&](float value) { toldMin = value; });
    range->onMaxValueChanged.Add([&](float value) { toldMax = value; });
    const auto at = [&](float value) {
        const auto corners = range->Object().Rectangle()->WorldCorners();
        return Vector2::Lerp((corners[0] + corners[1]).XY() / 2, (corners[2] + corners[3]).XY() / 2, value / 100);
    };
    const auto drag = [&](float from, float to) {
        Input::Press(at(from));
        App::RunFrames(1);
        Input::Move(at((from + to) / 2));
        App::RunFrames(1);
        Input::Move(at(to));
        App::RunFrames(1);
        Input::Release();
        App::RunFrames(2);
    };
    struct Case {
        const char* What;
        float Min, Max, From, To, NewMin, NewMax;
    };
    static constexpr Case cases[] = {{"the upper end", 20, 60, 60, 80, 20, 80},
                                     {"the upper end stops at the lower one", 40, 60, 60, 10, 40, 40},
                                     {"the lower end", 20, 60, 20, 5, 5, 60},
                                     {"the middle", 20, 60, 40, 55, 35, 75},
                                     {"the middle, past the end", 20, 60, 40, 99, 60, 100},
                                     {"the track above", 20, 60, 90, 90, 20, 90},
                                     {"the track below", 20, 60, 10, 10, 10, 60}};
    for (const Case& one : cases) {
        SCOPED_TRACE(one.What);
        range->SetMin(0);
        range->SetMax(one.Max);
        range->SetMin(one.Min);
        drag(one.From, one.To);
        EXPECT_NEAR(range->CurMinValue(), one.NewMin, 0.3f);
        EXPECT_NEAR(range->CurMaxValue(), one.NewMax, 0.3f);
    }
    EXPECT_NEAR(toldMin, 10, 0.3f);
    range->SetMaxValue(5); // below all that was chosen
    EXPECT_EQ(range->CurMinValue(), 5);
    EXPECT_EQ(toldMax, 5);
    range->SetMinValue(9);
    EXPECT_EQ(range->NomalizedCurMaxValue(), 0); // no length, no part
}

TEST_F(GameWidgetsTest, SwipesTurnPagesAndSwitchSlots) {
    Templates::SetLayout("Test", "box\n  EventSystem_DragEnd anchor=center size=800,100 name=Bar\n");
    auto bar = Templates::Make("Test", canvas)->GetComponentInChildren<EventSystem_DragEnd>();
    auto content = RectTransform::Create("Content", &bar->Object());
    for (int page = 0; page < 2; ++page) {
        auto shown = RectTransform::Create("Page", &content->Object());
        for (int i = 0; i < 4; ++i) {
            auto slot = RectTransform::Create("Slot", &shown->Object());
            slot->SetAnchoredPosition({-300.f + i * 200, 0});
            slot->Object().AddComponent<Image>();
            slot->Object().AddComponent<TestSlot>();
        }
    }
    auto pages = bar->Object().AddComponent<PageScroller>();
    pages->Content = content;
    bar->ScrollSnap = pages;
    App::RunFrames(2);
    auto swipe = [](Vector2 way) {
        Vector2 from = Vector2{960 + 100, 540};
        Input::Press(from);
        App::RunFrames(2);
        Input::Move(from + way * 0.5f);
        App::RunFrames(10);
        Input::Move(from + way);
        App::RunFrames(20);
        Input::Release();
        App::RunFrames(60);
    };
    swipe({-60, 0}); // too short for the scroller itself
    EXPECT_EQ(pages->CurrentPage(), 1);
    swipe({0, -60});
    auto slots = content->Object().Child(1)->GetComponentsInChildren<TestSlot>();
    EXPECT_EQ(slots[2]->Auto, 1);
    swipe({10, 60});
    EXPECT_EQ(slots[2]->Auto, -1);
    EXPECT_EQ(slots[1]->Auto, 0);
    swipe({500, 0});
    EXPECT_EQ(pages->CurrentPage(), 0);
}

TEST_F(GameWidgetsTest, TheReelRestsOnWhatWasWon) {
    auto reel = Make<SlotReel>("anchor=center size=199,199");
    int ends = 0;
    for (int type : {0, 1})
        for (int won : {0, 3, 8}) {
            reel->Init(won, [&] { ++ends; });
            reel->StartReel(type);
            App::RunFrames(60 * 9);
            // The won picture stands in the middle of the window.
            Vector3 picture = reel->Items[won]->Object().Position(), window = reel->Object().Position();
            EXPECT_NEAR(picture.Y, window.Y, 1) << type << " " << won;
        }
    EXPECT_EQ(ends, 6);
    reel->Init(2, [&] { ++ends; });
    reel->StartReel(0);
    App::RunFrames(3, 5); // frames as long as the spin
    App::RunFrames(60);
    EXPECT_EQ(ends, 7);
}

TEST_F(GameWidgetsTest, SpeechFadesAndBreaksBetweenCharacters) {
    auto bubble = Make<SpeechBubble>();
    bubble->Show(std::string(24, 'a') + "😀b");
    EXPECT_EQ(bubble->speech->GetText(), std::string(24, 'a') + "\n😀b");
    std::string sentence;
    for (int i = 0; i < 60; ++i) sentence += "말";
    bubble->Show(sentence);
    EXPECT_GE(bubble->speech->Rectangle().Height(), bubble->speech->PreferredHeight()); // nothing is drawn smaller
    const float whole = bubble->Object().Rectangle()->Width();
    bubble->Show("안녕하신가");
    EXPECT_LT(bubble->Object().Rectangle()->Width(), whole / 2);
    EXPECT_EQ(bubble->speech->GetText(), "안녕하신가");
    App::RunFrames(85, 0.1);
    EXPECT_NEAR(bubble->cgroup->Alpha(), 0.6f, 0.11f);
    App::RunFrames(8, 0.1);
    EXPECT_FALSE(bubble->Object().ActiveSelf());
}

TEST_F(GameWidgetsTest, TrailsOfAGroupRunInStep) {
    auto make = [&] {
        auto object = RectTransform::Create("Trail", canvas);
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
    second->Object().SetActive(true);
    for (int i = 0; i < first->Object().ChildCount(); ++i)
        EXPECT_EQ(first->Object().Child(i)->LocalPosition(), second->Object().Child(i)->LocalPosition());
    for (int i = 0; i < 5; ++i) {
        Vector3 at = first->Object().Child(i)->LocalPosition();
        EXPECT_FLOAT_EQ(std::max(std::abs(at.X), std::abs(at.Y)), 50); // on the rectangle
    }
    SceneObject::Destroy(Ref<SceneObject>(&first->Object()));
    App::RunFrames(1);
    second->Object().SetActive(false);
    second->Object().SetActive(true);
}

TEST_F(GameWidgetsTest, TabsAreGreyButForTheChosen) {
    List<Ref<Text>> labels;
    List<Ref<SceneObject>> marks;
    for (int i = 0; i < 3; ++i) {
        labels.Add(RectTransform::Create("Label", canvas)->Object().AddComponent<Text>());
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
