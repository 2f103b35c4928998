// Scripts press what they name, or fail and say what is there instead.
#include "InterfaceTest.h"

#include "TemporaryFolder.h"
#include "engine/Driver.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"

// Runs short scripts through Driver and checks what they press, what they write down and how they
// fail. The fixture has a row with a caption that takes no touches, so a press on the words goes
// through to whatever a test puts there. Play runs a script to its end and returns its failure,
// which is empty if all went well; tests look for a part of that text. Presses are counted by the
// buttons from AddButton, and the order of lines shows in noted, which the command "note" fills.
// That command holds on to the fixture, so TearDown has to take it away.
class DriverTest : public InterfaceTest {
protected:
    void SetUp() override {
        InterfaceTest::SetUp();
        row = Box("Row", {100, 100, 200, 40});
        row->GetComponent<Image>()->TakesTouches = false;
        const Ref<RectTransform> label = RectTransform::Create("Label", row);
        label->Object().AddComponent<Text>()->SetText("떡");
        label->GetComponent<Text>()->TakesTouches = false;
        Driver::AddCommand("note", [this](const List<std::string>& words) {
            noted += words[0];
            return std::string(); // no failure
        });
    }
    void TearDown() override {
        Driver::AddCommand("note", nullptr);
        InterfaceTest::TearDown();
    }
    Ref<SceneObject> AddButton(const std::string& name) {
        const Ref<Button> button = Make<Button>(name, {0, 0, 200, 40}, row);
        button->OnClick.Add([this] { ++presses; });
        return &button->Object();
    }
    std::string Play(const std::string& line) {
        const Ref<Driver> driver = Driver::Play(line, "test");
        // A script gets at most 100 steps of 0.05 s, so one that waits for what never comes ends
        // the loop after five seconds.
        for (int i = 0; i < 100 && !driver->IsDone(); ++i) Pass(0.05);
        return driver->Failure();
    }
    Ref<SceneObject> row;
    int presses = 0;
    std::string noted; // by the command "note", which only these tests have
};

TEST_F(DriverTest, APressArrivesOrFails) {
    EXPECT_TRUE(Contains(Play("press \"떡\""), "goes through it")) << "nothing is there to be pressed";
    // Index 0 puts the button before the label among the row's children, so it is drawn beneath
    // the words.
    AddButton("Button")->SetSiblingIndex(0);
    EXPECT_EQ(Play("press \"떡\""), "");
    EXPECT_EQ(presses, 1) << "it lies below its label";
    const Ref<SceneObject> cover = Box("Cover", {0, 0, 1000, 1000});
    EXPECT_TRUE(Contains(Play("press \"떡\""), "Cover lies over it"));
    // Unlike "press", this gives no failure when the words are covered, and it presses nothing
    // either: the count below is still 1.
    EXPECT_EQ(Play("answer \"떡\""), "") << "what comes by chance may not be there";
    EXPECT_TRUE(Contains(Play("press 400,400"), "Cover lies there, and a press on that does nothing"));
    EXPECT_EQ(presses, 1);
}

TEST_F(DriverTest, APressDoesntArriveAtAnotherWindowBehind) {
    const Ref<Button> behind = Make<Button>("Behind", {0, 0, 1000, 1000}, Box("Other", {0, 0, 1000, 1000}));
    // Other takes the row's place among its siblings and so lies right behind it. A press on the
    // caption would reach Behind, but that belongs to another window, so the script fails and
    // names it.
    behind->Object().Parent()->SetSiblingIndex(row->SiblingIndex());
    EXPECT_TRUE(Contains(Play("press \"떡\""), "Other/Behind behind it takes the press"));
}

TEST_F(DriverTest, ACaptionMayStandBesideTheBoxOfItsButton) {
    const Ref<SceneObject> look = Box("Look", {0, 0, 200, 40}, row);
    look->SetSiblingIndex(0);
    const Ref<Button> button = Make<Button>("Button", {20, 5, 160, 30}, look);
    button->OnClick.Add([this] { ++presses; });
    // The label now fills the row, 200 by 40, and sticks out over the button's 160 by 30 on all
    // sides. They don't share a parent, but both are in the row, and that is enough.
    row->FindChild("Label")->Rectangle()->Stretch();
    EXPECT_EQ(Play("press \"떡\""), "");
    EXPECT_EQ(presses, 1);
}

TEST_F(DriverTest, WhatAScriptWaitsForIsSaidWhole) {
    // A missing kind and a misspelt one fail alike, so a slip in a script can't pass for a wait
    // that was met.
    for (const char* line : {"wait \"떡\"", "wait txet \"떡\"", "expect \"떡\"", "expect txet \"떡\""})
        EXPECT_TRUE(Contains(Play(line), "it needs text")) << line;
    EXPECT_EQ(Play("wait 0.1\nwait text \"떡\"\nexpect text \"떡\"\nexpect gone \"엿\""), "");
}

TEST_F(DriverTest, AnUnseenButtonMayLieOverTheWordsOfItsRow) {
    // It is added after the label and so lies over it. Being clear it hides nothing, and it takes
    // the press instead of counting as a cover.
    AddButton("Unseen")->GetComponent<Image>()->SetColor(Color::Clear);
    EXPECT_EQ(Play("press \"떡\""), "");
    EXPECT_EQ(presses, 1);
}

TEST_F(DriverTest, WhatIsMeantIsNamedByItsPlaceOrByWhatItBelongsTo) {
    std::string pressed;
    const auto addRow = [&](const std::string& goods, const std::string& name, float y) {
        const Ref<SceneObject> shelf = Box(name, {0, y, 400, 40});
        const Ref<RectTransform> label = RectTransform::Create("Goods", shelf);
        label->Object().AddComponent<Text>()->SetText(goods);
        const Ref<Button> buy = Make<Button>("Buy", {300, 0, 80, 40}, shelf);
        // goods is copied, as the parameter is gone by the time the button is pressed.
        buy->OnClick.Add([&pressed, goods] { pressed = goods; });
    };
    addRow("떡", "Shelf", 400);
    addRow("떡국", "Shelf(Clone)", 300);
    addRow("약과", "Shelf(Clone)", 200);
    const std::pair<const char*, const char*> cases[] = {
        {"press Buy", "떡"},           {"press Buy#2", "떡국"},           {"press Buy of Shelf#3", "약과"},
        {"press Buy of 떡국", "떡국"}, {"press Buy of \"약과\"", "약과"}, {"press Buy of Goods of Shelf#2", "떡국"},
    };
    for (const auto& [line, goods] : cases) {
        EXPECT_EQ(Play(line), "") << line;
        // Emptying pressed each time keeps an earlier press from passing for the next one. It also
        // lets the last check show that the failing lines pressed nothing.
        EXPECT_EQ(std::exchange(pressed, ""), goods) << line;
    }
    for (const char* line : {"press Buy#4", "press Buy of 엿", "press Sell of Shelf#2"})
        EXPECT_TRUE(Contains(Play(line), "it can't be seen")) << line;
    EXPECT_EQ(pressed, "");
}

TEST_F(DriverTest, RepeatedLinesKeepTheirOrder) {
    EXPECT_EQ(Play("repeat 2 lines 3 times\nnote a\nnote b\nnote c"), "");
    EXPECT_EQ(noted, "abababc");
    // Two lines are asked for and one follows, so the script fails.
    EXPECT_TRUE(Contains(Play("repeat 2 lines 3 times\nnote a"), "nothing to repeat"));
}

TEST_F(DriverTest, AScriptIsGivenWhatFollowsItsName) {
    const TemporaryFolder folder;
    const std::string path = folder.Path() + "/eats.drive";
    // The quotes keep the filled-in text together as one word, which matters because "note" takes
    // just its first word. So "찰 떡" and 3 give "찰 떡 3개, ", and the second line adds "3".
    ASSERT_TRUE(Files::Write(path, "note \"$1 $2개, \"\nnote $2"));
    EXPECT_EQ(Play("play " + path + " \"찰 떡\" 3"), "");
    EXPECT_EQ(noted, "찰 떡 3개, 3");
    EXPECT_TRUE(Contains(Play("play " + folder.Path() + "/drinks.drive"), "it can't be read"));
}

TEST_F(DriverTest, APlayedScriptLeavesOutItsPicturesButStillCountsThem) {
    const TemporaryFolder folder;
    const std::string path = folder.Path() + "/eats.drive";
    // The picture is one of the two repeated lines, so "note a" runs twice and "note b" once. If
    // it were dropped before counting, the result would be "abab".
    ASSERT_TRUE(Files::Write(path, "repeat 2 lines 2 times\npicture no-folder/a.png\nnote a\nnote b"));
    EXPECT_EQ(Play("play " + path), "");
    EXPECT_EQ(noted, "aab");
}
