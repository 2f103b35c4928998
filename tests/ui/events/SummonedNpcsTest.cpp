// The timetable of the NPCs that an event summons.
#include "ui/events/EventWindowFixture.h"

#include "engine/DateTime.h"
#include "engine/TextTools.h"
#include "tables/events/EventPageTables.h"
#include "ui/events/NpcSummonEventCon.h"

namespace {
// One NPC comes at noon, two at nine in the evening and one at two in the night. They stay for half an hour.
class SummonedNpcsTest : public EventWindowFixture {
protected:
    void SetUp() override {
        EventWindowFixture::SetUp();
        SetTimeInKorea(At(12, 0));
        EXPECT_TRUE(table.ReadTextData(Comes(1, "21/0") + Comes(2, "12/0") + Comes(3, "2/0") + Comes(4, "21/0")));
        Open();
        window->npcSummonEventCon()->delayMinute = 30;
    }
    static DateTime At(int hour, int minute) { return DateTime(2024, 5, 1, hour, minute); }
    // A row of the table: its number, the time, the NPC, its name, its picture, what it drops, and the way to it.
    static std::string Comes(int row, const char* time) {
        return fmt::format("{}\t{}\t2001\t-\tMonster_Hare\t2001\t1\n", row, time);
    }

    TextData_NpcSummonEventInfo& table = TextDataHolder::GetTextData_NpcSummonEventInfo();
};
} // namespace

TEST_F(SummonedNpcsTest, TheTimetableBeginsAtFive) {
    const struct {
        DateTime Now;
        const char *Chosen, *Over; // tabs
    } cases[] = {{At(21, 20), "21:00", "12:00 "},
                 {At(21, 31), "02:00", "12:00 21:00 "},
                 {At(1, 0), "02:00", "12:00 21:00 "},
                 {At(3, 0), "02:00", "12:00 21:00 02:00 "},
                 {At(5, 0), "12:00", ""}};
    NpcSummonEventCon& page = *window->npcSummonEventCon();
    for (const auto& each : cases) {
        SCOPED_TRACE(FormatText("{0:HH:mm}", each.Now));
        SetTimeInKorea(each.Now);
        page.Open();
        App::RunFrames(2);
        std::string tabs, chosen, over;
        for (const Ref<Text>& tab : page.List_TimeTabs) {
            tabs += tab->GetText() + " ";
            if (tab->GetColor() == page.AfterTimeTabColor) over += tab->GetText() + " ";
            if (tab->Object().Parent()->Position() == page.TimeTabSelect->Object().Position()) chosen += tab->GetText();
        }
        EXPECT_EQ(tabs, "12:00 21:00 02:00 ");
        EXPECT_EQ(chosen, each.Chosen);
        EXPECT_EQ(over, each.Over);
    }
}

TEST_F(SummonedNpcsTest, PlayersElsewhereReadTheTimetableOnTheirOwnClocks) {
    constexpr int Date = 1'700'000'000, Greenwich = 0;
    Clock::UseManual(Date, Greenwich);
    SetTimeInKorea(At(21, 20));
    NpcSummonEventCon& page = *window->npcSummonEventCon();
    page.Open();
    EXPECT_EQ(page.List_TimeTabs[0]->GetText(), "03:00") << "noon in Korea";
    EXPECT_TRUE(page.List_TimeTabs[0]->GetColor() == page.AfterTimeTabColor);
    EXPECT_EQ(page.Text_Now->GetText(), "지금 출현 중 (12:30까지)");
}

TEST_F(SummonedNpcsTest, ATimeWithoutMinutesIsLeftOut) {
    EXPECT_TRUE(table.ReadTextData(Comes(1, "21/0") + Comes(2, "9")));
    EXPECT_EQ(table.NpcSummonDict.Count(), 1);
}

TEST_F(SummonedNpcsTest, ATabShowsWhoComesThen) {
    Press(Kind::NpcSummon);
    const auto page = window->npcSummonEventCon();
    ASSERT_TRUE(Tap(page->List_TimeTabs[1]->Object().Parent()));
    const auto& npcs = page->List_NpcSummonEventItems;
    EXPECT_TRUE(npcs.Count() == 2 && IsShown(npcs[1]));
    EXPECT_EQ(npcs[1]->_summonInfo->iIndex, 4);

    SetTimeInKorea(At(12, 31)); // the first one has left, and the list of events comes, as it does each minute
    Arrives(list);
    EXPECT_TRUE(page->List_TimeTabs[0]->GetColor() == page->AfterTimeTabColor);
    EXPECT_NE(page->Text_Now->GetText().find("21:00"), std::string::npos) << page->Text_Now->GetText();
    EXPECT_TRUE(IsShown(npcs[1])) << "the chosen time stays";
}
