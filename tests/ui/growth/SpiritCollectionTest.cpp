// Collections of guardians: which ones are complete, and what they give.
#include "ui/growth/GuardiansFixture.h"

#include "tables/growth/SinSuTables.h"
#include "ui/growth/guardians/SpiritCollection.h"
#include "ui/growth/guardians/SpiritCollectionRows.h"
#include "ui/growth/guardians/SuhoCollectGrades.h"

using SpiritCollectionTest = GuardiansFixture;

TEST_F(SpiritCollectionTest, CompleteCollectionsStandLast) {
    Hold(Dog);
    Hold(Magpie);
    Hold(Hare);
    constexpr int Complete = 1, Open = 2, UnknownSet = 99; // collections, of which the last one is in no table
    // The unknown number must be passed over when the stats are summed up and the rows are built,
    // so the totals below come from collection 1 alone.
    Game().listSinSu_SuJibAttain = {Complete, UnknownSet};
    const auto window = OpenGuardiansAt(SuhoUITab::Sujib);
    SpiritCollection& panel = *window->_Control_Suho_Collect_New;
    // The scroll reuses its row objects. A row counts only if it is shown and its position lies
    // within the data, since others may still carry the key of an earlier list.
    const auto listed = [&panel] {
        std::vector<int> sets;
        for (const Ref<ListItem>& row : panel.InfinitScroll->list_ListItem)
            if (IsShown(row) && row->ListArr < panel.InfinitScroll->GetDataCnt()) sets.push_back(row->DataKey);
        return sets;
    };
    EXPECT_EQ(panel.Text_Stat->GetText(), "최대 체력 + 3\nPVE 공격력 + 2\n");
    const auto row = panel.InfinitScroll->list_ListItem[0].As<ListItem_Suho_Sujib>();
    ASSERT_TRUE(row);
    // Collection 2 comes before collection 1, because complete ones are moved behind the open
    // ones.
    EXPECT_EQ(row->DataKey, Open);
    // The open collection has two guardians, one held and one missing, so the third cell of the
    // row stays hidden.
    EXPECT_TRUE(IsShown(row->ListItem_Suho_Sujib_Each[0]->Image_Complete));
    EXPECT_TRUE(IsShown(row->ListItem_Suho_Sujib_Each[1]->Image_NoReg));
    EXPECT_FALSE(IsShown(row->ListItem_Suho_Sujib_Each[2]));
    panel.ClickListType(ToInt(SuhoBookListType::Achieved));
    EXPECT_EQ(listed(), std::vector{Complete});
    // The filter for achieved ones still applies here. No such collection is of the sixth grade,
    // so the list is empty and its notice appears.
    window->Control_SuhoInfo_Combine->ClickSubTab(TabOfGrade(6));
    EXPECT_TRUE(listed().empty());
    EXPECT_TRUE(IsShown(panel.Obj_NoneList));
}

TEST_F(SpiritCollectionTest, StepsOfAGradeAreReachedWithAllTheirGuardians) {
    Hold(WhiteTiger);
    const auto window = OpenGuardiansAt(SuhoUITab::Sujib);
    window->Control_SuhoInfo_Combine->ClickSubTab(TabOfGrade(5));
    window->_Control_Suho_Collect_New->ClickGrades();
    Contol_Suho_Collect& steps = *window->_Control_Suho_Collect_New->Contol_Suho_Collect;
    EXPECT_EQ(steps._Text_Ablity->GetText(), "최대 체력 + 5");
    const auto& rows = steps.ListItem_Control_Suho_Collect;
    ASSERT_EQ(rows.Count(), 2);
    EXPECT_FALSE(IsShown(rows[0]->_ObjNoneArchive));
    EXPECT_TRUE(IsShown(rows[1]->_ObjNoneArchive));
    // The filter drops the step that was reached, and the open one moves up into the first row.
    // That is why rows[0] now shows the mark it lacked before.
    steps.ClickListType(ToInt(SuhoBookListType::NotAchieved));
    EXPECT_FALSE(IsShown(rows[1]));
    EXPECT_TRUE(IsShown(rows[0]->_ObjNoneArchive));
    EXPECT_EQ(TextDataHolder::GetTextData_SinsuCollect().Get_All_CollectEffect_EachGrade(5),
              (List<std::string>{"최대 체력 + 5"}))
        << "the view of all grades agrees";
    window->Control_SuhoInfo_Combine->ClickSubTab(SpiritInfo::EventTab);
    EXPECT_FALSE(IsShown(window->_Control_Suho_Collect_New->Contol_Suho_Collect)) << "events have no steps of a grade";
    // The event tab has no steps to open, so the click has to lead to the lowest grade's tab.
    window->_Control_Suho_Collect_New->ClickGrades();
    EXPECT_EQ(window->Control_SuhoInfo_Combine->SubTabNow, SpiritInfo::LowestTab);
}
