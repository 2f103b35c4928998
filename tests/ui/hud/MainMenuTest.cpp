// The menu of the main screen: which entries are there, closed, or still to come, and where they lead.
#include "ui/ScreenTest.h"

#include "engine/ui/ShowPart.h"
#include "game/records/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_BaseScreenMenu.h"
#include "tables/TextData_Define.h"
#include "tables/TextData_ScreenParts.h"
#include "tables/combat/TextData_LevelLimitInfo.h"
#include "ui/hud/ClosedTile.h"
#include "ui/hud/ComesLater.h"
#include "ui/social/UICon_Mail.h"

class MainMenuTest : public ScreenTest {
protected:
    // The columns: a part's name, the quest and the level with which it comes, and the name that is announced.
    static void ReadParts() {
        TextData_ScreenParts::Table().ReadTextData("Friend\t7\t6\t친구\nMenu_Munpa\t10\t9\t문파\n");
    }
    bool IsThere(const char* part) const { return screen->Object().FindBelow(part)->ActiveSelf(); }
    void ComesTo(int quest, int level) {
        if (!Game().mainQuest) Game().mainQuest = std::make_shared<QuestData_Main>();
        Game().mainQuest->iQuestIndex = quest;
        me->level = level;
        manager->BaseUIActiveController();
        Pass(0.1f);
    }
};

TEST_F(MainMenuTest, TheMenuMarksWhatIsClosed) {
    screen->MenuActive(true);
    const auto mark = screen->Object().FindBelow("Menu_Mail")->GetComponentInChildren<ClosedTile>();
    const auto isMarked = [&] {
        Pass(0.1f);
        return IsShown(mark->Padlock);
    };
    EXPECT_FALSE(isMarked());
    Game().dic_HideUI.Set(enum_UICon::UICon_Mail, true);
    EXPECT_TRUE(isMarked());
    Game().dic_HideUI.Clear();
    EXPECT_FALSE(isMarked());
}

TEST_F(MainMenuTest, WhatBeginnersDontNeedComesLater) {
    ReadParts();
    ShowToasts();
    ComesTo(1, 1);
    EXPECT_FALSE(IsThere("Button_Friend") || IsThere("Menu_Friend") || IsThere("Menu_Munpa"));
    EXPECT_TRUE(IsThere("Menu_Inven"));
    ComesTo(7, 1); // the story brings it
    EXPECT_TRUE(IsThere("Button_Friend") && IsThere("Menu_Friend"));
    EXPECT_FALSE(IsThere("Menu_Munpa"));
    EXPECT_TRUE(IsTold("친구"));
    ComesTo(1, 9); // the player's level brings it
    EXPECT_TRUE(IsThere("Button_Friend") && IsThere("Menu_Munpa"));
    EXPECT_TRUE(IsTold("문파"));
}

TEST_F(MainMenuTest, WhatTheMenuLeavesOutNeverComes) {
    ReadParts();
    ReadTables({"BaseScreenMenu"});
    for (const auto& [place, row] : TextDataHolder::GetTextData_BaseScreenMenu().m_dicTextData_BaseScreenMenu)
        if (row->strMenu_Name == "Menu_Munpa") row->strMenu_Name = "";
    TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set("CBT_MODE", "1");
    ComesTo(1, 1);
    screen->UIInit_FirstTimeOnly();
    ComesTo(1, 60);
    EXPECT_TRUE(IsThere("Menu_Friend"));
    EXPECT_FALSE(IsThere("Menu_Munpa")) << "the table leaves it out";
    EXPECT_FALSE(IsThere("Menu_CashShop")) << "not for testers";
}

// New entries come after the old ones, so a player finds each entry where it has always been.
TEST_F(MainMenuTest, WhatIsNewInTheMenuStandsBehindTheRest) {
    ReadTables({"ScreenParts"});
    const TextData_ScreenParts::Part* last = nullptr;
    int entries = 0;
    for (const Ref<ComesLater>& entry :
         screen->Object().FindBelow("Menu_Mapae")->Parent()->GetComponentsInChildren<ComesLater>(true)) {
        const auto* part = TextData_ScreenParts::Table().Find(entry->As);
        ASSERT_TRUE(part) << entry->As;
        EXPECT_FALSE(last && (part->quest < last->quest || part->level < last->level)) << entry->As;
        last = part;
        ++entries;
    }
    EXPECT_GT(entries, 30);
}

// Two rows for one window are a slip: the log tells of the second one, and the first one counts.
TEST_F(MainMenuTest, WindowsOpenFromTheLevelOfTheirTable) {
    // The columns: a number, the window, its name, and the level that it needs.
    TextDataHolder::GetTextData_LevelLimitInfo().ReadTextData(
        fmt::format("1\t{0}\tDungeon\t30\nx\t{1}\tClan\t10\n2\t{0}\tTwice\t5\n", ToInt(enum_UICon::UICon_Dungeon),
                    ToInt(enum_UICon::UICon_Munpa)));
    const TextData_LevelLimitInfo& limits = TextDataHolder::GetTextData_LevelLimitInfo();
    me->level = 29;
    EXPECT_TRUE(limits.UILevelLimitCheck(ToInt(enum_UICon::UICon_Dungeon)));
    EXPECT_FALSE(limits.UILevelLimitCheck(ToInt(enum_UICon::UICon_Inven)));
    me->level = 30;
    EXPECT_FALSE(limits.UILevelLimitCheck(ToInt(enum_UICon::UICon_Dungeon)));
    EXPECT_EQ(limits.Dic_Resources.Get(ToInt(enum_UICon::UICon_Munpa)), 10);
}

TEST_F(MainMenuTest, AButtonCanLeadToAPage) {
    constexpr auto Mail = enum_UICon::UICon_Mail, Friends = enum_UICon::UICon_Friend;
    screen->UIOpen(Mail, ToInt(MailTab::Note));
    screen->ReceiveUIOpen(ToInt(Mail));
    EXPECT_EQ(Shown<UICon_Mail>(Mail)->MailTab, MailTab::Note);
    manager->UIClose(Mail);

    // The server has refused the friends. Another window that it opens has its usual page.
    screen->UIOpen(Friends, ToInt(MailTab::Note));
    screen->ReceiveUIOpen(ToInt(Mail));
    EXPECT_EQ(Shown<UICon_Mail>(Mail)->MailTab, MailTab::Mail);
}
