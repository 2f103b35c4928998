// The older windows of divine beasts.
#include "ui/growth/GuardiansFixture.h"

#include "engine/TextTools.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/guardians/SinSuCollections.h"
#include "ui/older/guardians/SinSuConfirmation.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/guardians/SinSungContainer.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"

namespace {
constexpr int Talisman = 4019; // calls them

class OlderGuardiansTest : public GuardiansFixture {
protected:
    void SetUp() override {
        GuardiansFixture::SetUp();
        root = Game().PlayUIManager_ = SceneObject::Create("Older")->AddComponent<PlayUIManager>();
        root->ConfirmManager_ = Templates::Make<ConfirmManager>("ConfirmManager", canvas);
        root->ConfirmManager_->Object().SetActive(false);
        root->SinSuUIContainer_ = window = Templates::Make<SinSuUIContainer>("SinSuUIContainer", canvas);
        Game().money = 1'000'000;
    }
    void Open(int chosen = 0) {
        window->Object().SetActive(true);
        window->Open(chosen);
        App::RunFrames(2);
    }
    // As they stand in the list.
    std::vector<int> Shown() const {
        std::vector<int> shown;
        const Ref<SceneObject> grid = window->ListItem_SinSu[0]->Object().Parent();
        for (int i = 0; i < grid->ChildCount(); ++i)
            if (const auto row = grid->Child(i)->GetComponent<ListItem_SinSu>(); IsShown(row)) shown.push_back(row->ID);
        return shown;
    }
    ListItem_SinSu& RowOf(int guardian) const {
        for (const auto& row : window->ListItem_SinSu)
            if (row->ID == guardian) return *row;
        throw std::runtime_error("no row");
    }
    static STRUCT_REDRAWINFO Entry(int index, int guardian, int draws, int left) {
        return {.iIndex = index,
                .iGrade = 4,
                .iItemIndex = guardian,
                .iDrawCount = draws,
                .iTimestamp = static_cast<int>(Game().GetTImestampNowRealTime()) + left,
                .iNew = 1};
    }

    Ref<PlayUIManager> root;
    Ref<SinSuUIContainer> window;
};
} // namespace

TEST_F(OlderGuardiansTest, ListShowsTheOwnOnesFirstAndWhatTheyCanDo) {
    Hold(Dog, 3);
    Hold(Hare);
    Open();
    const std::vector<int> all = Shown();
    ASSERT_GT(all.size(), 4u);
    EXPECT_EQ(std::vector(all.begin(), all.begin() + 2), (std::vector{Hare, Dog}));
    EXPECT_EQ(window->iClickedSinSuID, Hare);
    EXPECT_EQ(RowOf(Dog).Text_Cnt->GetText(), "여분 2");
    EXPECT_FALSE(IsShown(RowOf(Hare).Text_Cnt));
    EXPECT_EQ(window->Text_SinSeongEff->GetText(), "-");
    EXPECT_TRUE(IsShown(RowOf(Crane).Image_InActive));
    RowOf(Crane).ClickListItem();
    EXPECT_FALSE(window->Button_Type1_Summon->TakesTouches);

    window->ClickInnerTab(ToInt(SinSuClass::Normal));
    App::RunFrames(2);
    EXPECT_EQ(Shown()[0], Dog);
    for (int index : Shown()) EXPECT_EQ(Spirits::Guardians().Find(index)->Grade, 1) << index;
    ASSERT_TRUE(Tap(&window->Button_Type1_Summon->Object()));
    EXPECT_TRUE(HasToast("SYSTEM.SINSU_SUMMON_ITEM_ERROR"));
    Own(Talisman);
    root->AllItemUpdate();
    EXPECT_EQ(window->Text_SinSuBuJeogCnt->GetText(), "1");
    ASSERT_TRUE(Tap(&window->Button_Type1_Summon->Object()));
    EXPECT_EQ(Sent<CP_SinSu_Summon>().iSinsuIndex, Dog);

    Open(Tortoise);
    EXPECT_EQ(window->CurSinSuClass, SinSuClass::Legend);
    EXPECT_EQ(window->iClickedSinSuID, Tortoise);
    Open(InNoTable);
    EXPECT_FALSE(IsShown(window));
}

TEST_F(OlderGuardiansTest, FourOfAGradeAreJoined) {
    Hold(Dog, 3);
    Hold(Magpie, 4);
    Hold(Hare, 9);
    Open();
    window->ClickMainTab(ToInt(SinSuMainTab::Combine));
    SinSuCombineCon& panel = *window->SinSuCombineCon;
    for (int i = 0; i < 2; ++i) RowOf(Dog).ClickListItem();
    EXPECT_EQ(Shown(), (std::vector{Hare, Magpie})) << "there is no other to spare";
    panel.AddCombineList(Dog);
    EXPECT_TRUE(HasToast("SYSTEM.ERROR.CANT_REGISTER"));
    RowOf(Hare).ClickListItem();
    EXPECT_TRUE(HasToast("UI.SINSU.COMBINE_REGIST.RANK_ERROR"));
    panel.ListItem_SinSuCombine[0]->ClickListItem();
    EXPECT_EQ(panel.GetRemainMaterialCnt(), 1);
    EXPECT_EQ(Shown()[0], Dog);

    panel.ClickAutoRegist();
    EXPECT_EQ(panel.GetRemainMaterialCnt(), 4) << "of the first grade";
    EXPECT_EQ(panel.Text_Cost->GetText(), "2,000");
    Game().money = 1999;
    panel.ClickCombine();
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(IsShown(root->ConfirmManager_));
    root->ConfirmManager_->Object().SetActive(false);
    Game().money = 2000;
    panel.ClickCombine();
    const auto request = Sent<CP_SinSu_Combine>();
    EXPECT_EQ(std::vector(request.SinSu_Index.begin(), request.SinSu_Index.begin() + 5),
              (std::vector{Dog, Dog, Magpie, Magpie, 0}));

    SP_SinSu_Combine answer;
    answer.iType = SpiritKind::Guardian;
    answer.iResultSinSu[0] = Pig;
    Arrives(answer);
    EXPECT_EQ(Game().dicSinSu_HoldData[Dog]->iSinSu_Cnt, 1);
    EXPECT_EQ(Game().dicSinSu_HoldData[Magpie]->iSinSu_Cnt, 2);
    EXPECT_EQ(Game().dicSinSu_HoldData[Pig]->iSinSu_Cnt, 1);
    EXPECT_FALSE(panel.Button_CombineTry->TakesTouches);
}

TEST_F(OlderGuardiansTest, OnlyBeastsThatWaitToBeKeptHaveADot) {
    constexpr int Kept = Crane, Waits = Haetae;
    root->BadgeManager_ = SceneObject::Create("Dots")->AddComponent<BadgeManager>();
    root->RandomResultUIContainer_ = Templates::Make<RandomResultUIContainer>("RandomResultUIContainer", canvas);
    Open();
    window->ClickMainTab(ToInt(SinSuMainTab::Confirmation)); // seen before they came
    window->ClickMainTab(ToInt(SinSuMainTab::Combine));
    SP_SinSu_Combine answer;
    answer.iType = SpiritKind::Guardian;
    answer.iResultSinSu[0] = Kept;
    answer.iResultSinSu[1] = Waits;
    Arrives(answer);
    window->Close();
    EXPECT_EQ(root->BadgeManager_->list_Badge_SinSuRedrawID, (List<int>{Waits}));
    Open();
    EXPECT_TRUE(IsShown(window->Image_Badge_ConfirmationTab));
}

TEST_F(OlderGuardiansTest, BatchesTakeFortyAtMost) {
    Hold(Dog, 49);
    Open();
    window->ClickMainTab(ToInt(SinSuMainTab::Combine));
    const auto join = [&] {
        window->SinSuCombineCon->ClickAutoRegist();
        EXPECT_EQ(window->SinSuCombineCon->GetRemainMaterialCnt(), 48);
        window->SinSuCombineCon->ClickCombine();
        EXPECT_EQ(window->SinSuCombineCon->GetRemainMaterialCnt(), 8);
        Sent().Clear();
    };
    join();
    Requests::EndAll(RequestEnd::Refused); // the server doesn't say what it refuses
    EXPECT_EQ(window->SinSuCombineCon->GetRemainMaterialCnt(), 0);
    EXPECT_EQ(RowOf(Dog).Text_Cnt->GetText(), "여분 48") << "all are back";
    join();
    SP_SinSu_Combine answer;
    answer.iType = SpiritKind::Guardian;
    Arrives(answer);
    EXPECT_EQ(window->SinSuCombineCon->GetRemainMaterialCnt(), 0) << "the rest follows";
    EXPECT_EQ(Sent<CP_SinSu_Combine>().SinSu_Index[8], 0);
}

TEST_F(OlderGuardiansTest, PlacesCallBeasts) {
    constexpr int Last = 8; // place
    Hold(Dog);
    Open();
    window->ClickQuickRegist();
    EXPECT_FALSE(IsShown(window->QuickRegistCon_)) << "the places aren't known yet";
    SP_SinSu_QuickSlot slots;
    Arrives(slots);
    window->ClickQuickRegist();
    App::RunFrames(2);
    ASSERT_TRUE(Tap(&window->QuickRegistCon_->ListItem_SinSuQuick[Last]->Object()));
    EXPECT_EQ(Sent<CP_SinSu_QuickSlot>().iSlotIndex, Last + 1);
    slots.iQuickSinsuList[Last] = Dog;
    Arrives(slots);
    EXPECT_TRUE(IsShown(window->QuickRegistCon_->ListItem_SinSuQuick[Last]->SinSuIcon));

    window->Close();
    const auto quick = Templates::Make<SinSuQuickUIContainer>("SinSuQuickUIContainer", canvas);
    quick->Open();
    Own(Talisman);
    App::RunFrames(2);
    ASSERT_TRUE(Tap(&quick->ListItem_SinSuQuick[0]->Object()));
    EXPECT_TRUE(Sent().Empty());
    ASSERT_TRUE(Tap(&quick->ListItem_SinSuQuick[Last]->Object()));
    EXPECT_EQ(Sent<CP_SinSu_Summon>().iSinsuIndex, Dog);
}

TEST_F(OlderGuardiansTest, CollectionsTellWhatIsMissing) {
    Hold(Dog);
    Hold(Hare);
    Hold(Pig);
    Game().listSinSu_SuJibAttain = {2}; // the second collection
    Open();
    window->ClickMainTab(ToInt(SinSuMainTab::Collection));
    SinSuSuJibContainer& panel = *window->SinSuSuJibContainer;
    EXPECT_FALSE(IsShown(panel.ListItem_SinSuSuJib[0]->Image_Complete));
    EXPECT_FALSE(IsShown(panel.ListItem_SinSuSuJib[0]->SinSuSuJibCon[0]->Image_InActive));
    EXPECT_TRUE(IsShown(panel.ListItem_SinSuSuJib[0]->SinSuSuJibCon[1]->Image_InActive));
    EXPECT_TRUE(IsShown(panel.ListItem_SinSuSuJib[1]->Image_Complete));
    EXPECT_TRUE(panel.Text_Achive->GetText().starts_with("1 / "));
    EXPECT_TRUE(Contains(panel.Text_SuJibEff->GetText(), "+ 6\n"));
    window->ClickInnerTab(ToInt(SinSuClass::Middle));
    EXPECT_TRUE(IsShown(panel.ListItem_SinSuSuJib[0]->Image_Complete));
    EXPECT_FALSE(IsShown(panel.ListItem_SinSuSuJib[1]));
    Open(Hare);
    window->ClickOwnSuJib();
    EXPECT_TRUE(IsShown(window->OwnSinSuSuJibCon->ListItem_SinSuSuJib[0]->Image_Complete));
}

TEST_F(OlderGuardiansTest, GoodOnesAreKeptOrChanged) {
    constexpr int Hour = 3600, Day = 24 * Hour;
    constexpr int OfGuardians = 2; // CP_REDRAW::iType
    constexpr int Waiting = Haetae, Changed = Fox, OnPage = 48;
    Game().rubies = 100;
    OpenGuardians()->Close(); // has a show of its own for what was changed
    Open();
    Sent().Clear();
    window->ClickMainTab(ToInt(SinSuMainTab::Confirmation));
    EXPECT_EQ(Sent<CP_REDRAWLIST>().iType, OfGuardians);
    SinSuConfirmation& tab = *window->m_SinSuConfirmation;
    SP_REDRAWLIST list;
    list.iType = OfGuardians;
    list.iCount = 100;
    for (int i = 0; i < OnPage; ++i) // the second has no change left
        list.stRedrawList[i] = Entry(i + 1, Waiting, i == 1 ? Limits::Redraws + 1 : 0, Day + 300);
    Arrives(list);
    App::RunFrames(2);
    ASSERT_TRUE(Tap(&tab.m_SinsuInfinityScroll->GetItem(2)->Object()));
    EXPECT_FALSE(tab.m_Button_Change->TakesTouches) << "it was changed five times, and chosen";
    EXPECT_TRUE(Contains(tab.m_Text_SinSuRemainCount->GetText(), " 0"));
    EXPECT_TRUE(tab.m_Button_Confirm->TakesTouches);

    // The first is changed.
    ASSERT_TRUE(Tap(&tab.m_SinsuInfinityScroll->GetItem(1)->Object()));
    EXPECT_TRUE(tab.m_Text_SinSuRemainTime->GetText().ends_with(" 1일"));
    ASSERT_TRUE(Tap(&tab.m_Button_Change->Object()));
    EXPECT_TRUE(IsShown(tab.m_ConfirmContainer));
    tab.ClickRedrawConfirmation(true);
    EXPECT_EQ(Sent<CP_REDRAW>().iActionType, RedrawAnswer::Change);
    SP_REDRAW changed;
    changed.iActionType = RedrawAnswer::Change;
    changed.iType = OfGuardians;
    changed.iRedrawIndex = 1;
    changed.iItemIndex = Changed;
    Arrives(changed);
    EXPECT_TRUE(Contains(tab.m_Text_SinSuName->GetText(), Spirits::Guardians().Find(Changed)->Name));
    EXPECT_TRUE(Contains(tab.m_Text_SinSuRemainCount->GetText(), "4"));
    App::RunFrames(4);
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Gacha));

    // Further down the next page is asked for; once one is kept, all anew.
    Sent().Clear();
    tab.m_SinsuInfinityScroll->SetLine(12);
    EXPECT_EQ(Sent<CP_REDRAWLIST>().iStartIndex, OnPage);
    changed.iActionType = RedrawAnswer::Keep;
    Arrives(changed);
    EXPECT_EQ(Sent<CP_REDRAWLIST>().iStartIndex, 0);
    EXPECT_EQ(tab.EntryAt(0), nullptr);
}

// --- Their nature

namespace {
class OlderNatureTest : public OlderGuardiansTest {
protected:
    static constexpr int Guardian = Dog, Other = Magpie;
    static constexpr int Stone = 3101, OtherStone = 3102;
    static constexpr int Stat = ToInt(Item_Option::ITO_ADD_FINAL_DAMAGE);
    void SetUp() override {
        OlderGuardiansTest::SetUp();
        Hold(Guardian);
    }
    static const Dictionary<int, int>& Nature() { return Game().dicSinSu_HoldData[Guardian]->dic_SinSungStat; }
    // The panel of a guardian, with a stone laid in.
    SinSungContainer& OpenNature(int guardian, const std::shared_ptr<ItemLiveData_New>& stone = nullptr) {
        Open(guardian);
        window->SinSungBuyeoOpen(stone ? stone->unique : 0);
        App::RunFrames(2);
        return *window->SinSungContainer;
    }
    void Roll(const ItemLiveData_New& stone, uint32_t value) {
        window->SinSungContainer->ClickSinSungBuyeo();
        EXPECT_EQ(Sent<CP_SinSung_Buyeo>().u64ItemUnique, stone.unique);
        SP_SinSung_Buyeo answer;
        answer.iType = NatureRoll::Guardian;
        answer.iSinsuIndex = Guardian;
        answer.dwSinsungInfo[0] = Stat | value << 16;
        Arrives(answer);
        App::RunFrames(2);
    }
    void Decide(int decision) {
        root->ConfirmManager_->ClickConfirm();
        App::RunFrames(2);
        EXPECT_EQ(Sent<CP_Apply_SinSung_Buyeo>().iConfirm, decision);
        SP_Apply_SinSung_Buyeo answer;
        answer.iConfirm = decision;
        answer.iType = NatureRoll::Guardian;
        answer.iSinsuIndex = Guardian;
        answer.dwSinsungInfo = Game()._SinsungSaveData->dwSinsungInfo;
        Arrives(answer);
        App::RunFrames(2);
    }
};
} // namespace

TEST_F(OlderNatureTest, ItIsShownWithTheStoneThatWasChosen) {
    Game().dicSinSu_HoldData[Guardian]->dic_SinSungStat.Add(Stat, 3);
    const auto other = Own(OtherStone), stone = Own(Stone);
    Row(Stone).strItem_Explain = "신성을 부여한다. (최대 5)";
    SinSungContainer& panel = OpenNature(Guardian, stone);
    EXPECT_EQ(panel.SinSung_Stat_Before[0]->Text_Var->GetText(), "+3%");
    EXPECT_FALSE(IsShown(panel.SinSung_Stat_Before[1]));
    EXPECT_EQ(panel.Text_Max->GetText(), "최대 5");
    EXPECT_EQ(panel.BuyeoItemUnique, stone->unique);
    EXPECT_TRUE(panel.Button_Type1_SinSungBuyeo->TakesTouches);
    ASSERT_LT(other->unique, stone->unique);
    panel.ClickClose();
    EXPECT_FALSE(IsShown(window->SinSungContainer));
    EXPECT_EQ(window->iClickedSinSuID, Guardian);
}

TEST_F(OlderNatureTest, ARollWaitsForTheDecision) {
    const auto stone = Own(Stone);
    SinSungContainer& panel = OpenNature(Guardian, stone);
    EXPECT_FALSE(panel.Button_Type1_Confirm->TakesTouches);
    Roll(*stone, 4);
    EXPECT_FALSE(IsShown(panel.SinSung_Stat_Before[0]));
    EXPECT_EQ(panel.SinSung_Stat_After[0]->Text_Var->GetText(), "+4%");
    Sent().Clear();
    panel.ClickSinSungBuyeo();
    EXPECT_TRUE(Sent().Empty()) << "another one would take the old lines away";
    panel.ClickConfirm();
    Decide(RollAnswer::Keep);
    EXPECT_EQ(panel.SinSung_Stat_Before[0]->Text_Var->GetText(), "+4%");
    EXPECT_FALSE(IsShown(panel.SinSung_Stat_After[0]));
}

TEST_F(OlderNatureTest, ARollThatWasLeftIsFoundAgainAtItsGuardian) {
    const auto stone = Own(Stone);
    SinSungContainer& panel = OpenNature(Guardian, stone);
    Roll(*stone, 4);
    panel.ClickConfirm();
    Decide(RollAnswer::Keep);
    Roll(*stone, 1);
    window->Object().SetActive(false); // closed without a decision
    Hold(Other);
    OpenNature(Other, stone);
    Sent().Clear();
    panel.ClickSinSungBuyeo();
    EXPECT_TRUE(Sent().Empty()) << "the one of another guardian would be lost";
    EXPECT_EQ(panel.OpenSinSuID, Guardian) << "it leads there";
    OpenNature(Guardian);
    EXPECT_EQ(panel.SinSung_Stat_Before[0]->Text_Var->GetText(), "+4%");
    EXPECT_EQ(panel.SinSung_Stat_After[0]->Text_Var->GetText(), "+1%");
    panel.ClickClose();
    EXPECT_TRUE(IsShown(window->SinSungContainer)) << "it asks first";
    Decide(RollAnswer::Leave);
    EXPECT_FALSE(IsShown(window->SinSungContainer));
    EXPECT_EQ(Nature().Get(Stat), 4);
}
