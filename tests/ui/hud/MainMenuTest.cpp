// The menu of the main screen: which entries are there or locked, and where they lead.
#include "ui/ScreenTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/records/QuestRecords.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_BaseScreenMenu.h"
#include "tables/TextData_Define.h"
#include "tables/combat/TextData_LevelLimitInfo.h"
#include "ui/social/UICon_Mail.h"

// Sets the state that the menu depends on, such as the main quest, the tables and the level, has
// the menu renewed, and looks at its tiles or presses them. A window of the main screen opens in
// two steps, a request and the server's answer, so the tests look at what was sent or play the
// answer themselves with ReceiveUIOpen.
class MainMenuTest : public ScreenTest {
protected:
    Ref<SceneObject> Tile(const char* name) const { return screen->Object().FindBelow(name); }
    void ComesTo(int quest) {
        // Quest data that is there already is kept, and only its index changes. The menu is
        // renewed last, as it has to see the new index.
        if (!Game().mainQuest) Game().mainQuest = std::make_shared<QuestData_Main>();
        Game().mainQuest->iQuestIndex = quest;
        manager->BaseUIActiveController();
    }
};

TEST_F(MainMenuTest, WhatTheStoryLocksIsPaleAndSaysWhatUnlocksIt) {
    constexpr int Unlocks = 3;
    ReadTables({"QuestInfo"});
    ShowToasts();
    const Ref<SceneObject> making = Tile("Menu_Make");
    // Clears what was sent before the press, so that only a request caused by this press counts as
    // opening.
    const auto opens = [&] {
        Sent().Clear();
        making->GetComponent<Button>()->OnClick.Fire();
        return !Sent().Empty();
    };
    const Ref<Image> icon = making->FindBelow("Icon")->GetComponent<Image>();
    // Quest 2 is one short of the one that unlocks it. The tile stays active, though pale, because
    // a press on it has to say what is missing.
    ComesTo(Unlocks - 1);
    EXPECT_TRUE(making->ActiveSelf());
    EXPECT_EQ(icon->GetColor(), manager->UnActiveColor);
    EXPECT_FALSE(opens());
    EXPECT_TRUE(IsTold(TextDataHolder::GetTextData_QuestInfo().UsableFrom(Unlocks)));
    ComesTo(Unlocks);
    EXPECT_EQ(icon->GetColor(), manager->ActiveColor);
    EXPECT_TRUE(opens());
}

TEST_F(MainMenuTest, ADoublePressOpensIt) {
    const Ref<SceneObject> button = screen->Object().FindBelow("Button_Menu");
    // Each press alone would switch the menu, so if both counted, it would be closed again. A
    // double press must act as one.
    EXPECT_TRUE(TapTwice(button));
    EXPECT_TRUE(screen->MenuCon->ActiveSelf());
    EXPECT_TRUE(TapTwice(button));
    EXPECT_FALSE(screen->MenuCon->ActiveSelf());
}

TEST_F(MainMenuTest, WhatTheMenuLeavesOutNeverComes) {
    ReadTables({"BaseScreenMenu"});
    // The tables are changed before UIInit_FirstTimeOnly, so that the menu is set up from the
    // changed rows.
    for (const auto& [place, row] : TextDataHolder::GetTextData_BaseScreenMenu().m_dicTextData_BaseScreenMenu)
        if (row->strMenu_Name == "Menu_Munpa") row->strMenu_Name = "";
    TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set("CBT_MODE", "1");
    screen->UIInit_FirstTimeOnly();
    ComesTo(400);
    // The tile of the friends shows that the menu was set up, and that the other two are missing
    // for their own reasons.
    EXPECT_TRUE(Tile("Menu_Friend")->ActiveSelf());
    EXPECT_FALSE(Tile("Menu_Munpa")->ActiveSelf()) << "the table leaves it out";
    EXPECT_FALSE(Tile("Menu_CashShop")->ActiveSelf()) << "not for testers";
}

// Two rows for one window are a slip: the log tells of the second one, and the first one counts.
TEST_F(MainMenuTest, WindowsOpenFromTheLevelOfTheirTable) {
    // The columns: a number, the window, its name, and the level that it needs.
    TextDataHolder::GetTextData_LevelLimitInfo().ReadTextData(
        fmt::format("1\t{0}\tDungeon\t30\nx\t{1}\tClan\t10\n2\t{0}\tTwice\t5\n", ToInt(enum_UICon::UICon_Dungeon),
                    ToInt(enum_UICon::UICon_Munpa)));
    const TextData_LevelLimitInfo& limits = TextDataHolder::GetTextData_LevelLimitInfo();
    me->level = 29;
    // True means that the window is locked. At level 29 this also tells which row counts: the
    // second one, with level 5, would let him in.
    EXPECT_TRUE(limits.UILevelLimitCheck(ToInt(enum_UICon::UICon_Dungeon)));
    // A window without a row has no limit.
    EXPECT_FALSE(limits.UILevelLimitCheck(ToInt(enum_UICon::UICon_Inven)));
    me->level = 30;
    EXPECT_FALSE(limits.UILevelLimitCheck(ToInt(enum_UICon::UICon_Dungeon)));
    // This row has "x" in place of its number and still counts, since it is found by its window.
    EXPECT_EQ(limits.Dic_Resources.Get(ToInt(enum_UICon::UICon_Munpa)), 10);
}

TEST_F(MainMenuTest, AButtonCanLeadToAPage) {
    constexpr auto Mail = enum_UICon::UICon_Mail, Friends = enum_UICon::UICon_Friend;
    // The page is asked for here, but the window opens only with the server's answer, which
    // doesn't name the page. So the screen has to remember it.
    screen->UIOpen(Mail, ToInt(MailTab::Note));
    screen->ReceiveUIOpen(ToInt(Mail));
    EXPECT_EQ(Shown<UICon_Mail>(Mail)->MailTab, MailTab::Note);
    manager->UIClose(Mail);

    // The server has refused the friends. Another window that it opens has its usual page.
    screen->UIOpen(Friends, ToInt(MailTab::Note));
    screen->ReceiveUIOpen(ToInt(Mail));
    // The page remembered for the friends mustn't be used for the mail.
    EXPECT_EQ(Shown<UICon_Mail>(Mail)->MailTab, MailTab::Mail);
}
