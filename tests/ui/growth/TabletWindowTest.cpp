// The window of tablets: placing them, growing them at stations, and taking them apart.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "game/records/AppliedStates.h"
#include "game/records/Growth.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Clans.h"
#include "protocol/Growth.h"
#include "protocol/enums/Growth.h"
#include "tables/ResultCodes.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/draws/UICon_ConfirmWin_MapaeProb.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/growth/tablets/ListItem_StationInfo.h"
#include "ui/growth/tablets/MapaeDialogs.h"
#include "ui/growth/tablets/MapaeRegistIcon.h"
#include "ui/growth/tablets/MountView.h"
#include "ui/growth/tablets/TabletParts.h"
#include "ui/growth/tablets/UICon_Mapae.h"
#include "world/ModelSocket.h"

namespace {
using Act = ENUM_MAPAE_REQUEST_TYPE;
constexpr uint32_t OwnClan = 7;

struct Tablet {
    int Index, Count = 1, Level = 1;
};

class TabletWindowTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().bsystemmsg = true;
    }
    void Deliver(const std::vector<Tablet>& tablets, const std::vector<int>& places = {}) {
        SP_MAPAE_LIST list;
        int place = 0;
        for (const Tablet& tablet : tablets) {
            MapaeInfo& record = list._mapaeInven[place++];
            record._i32Index = tablet.Index;
            record._i32Count = tablet.Count;
            record._i32Level = tablet.Level;
            record._i32option[0] = ToInt(Item_Option::ITO_ADD_HP);
            record._i32optionValue[0] = 99;
        }
        for (size_t i = 0; i < places.size(); ++i) list._equipSlot[static_cast<int>(i)] = places[i];
        Arrives(list);
    }
    void Stations(int grade = 1) {
        SP_STATION_LIST list;
        for (int i = 0; i < 6; ++i) {
            list._stStationInfoList[i]._i32StationIndex = i + 1;
            list._stStationInfoList[i]._i32StationGrade = grade;
            list._stStationInfoList[i]._dwMunpaUnique = OwnClan;
        }
        Arrives(list);
    }
    void Open(Enum_MapaeMainTab page) {
        window = WindowFixture::Open<UICon_Mapae>(enum_UICon::UICon_Mapae);
        ASSERT_TRUE(window);
        window->ClickMainTab(ToInt(page));
        App::RunFrames(2);
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
    }
    Ref<ListItem_Mapae> Row(int tablet) {
        for (const Ref<ListItem>& row : window->infiniteScroll->list_ListItem)
            if (const auto found = row.As<ListItem_Mapae>();
                found->iEachIndex == tablet && found->Object().ActiveSelf())
                return found;
        return nullptr;
    }
    List<int> Listed() const {
        List<int> tablets;
        for (const auto& tablet : window->List_Mapae) tablets.Add(tablet->iMapae_Index);
        return tablets;
    }
    List<CP_MAPAE> Placings() {
        List<CP_MAPAE> all;
        for (const std::string& record : std::exchange(Sent(), {})) {
            EXPECT_EQ(record.size(), sizeof(CP_MAPAE));
            all.Add(reinterpret_cast<const CP_MAPAE&>(record[0]));
        }
        return all;
    }

    Ref<UICon_Mapae> window;
};
} // namespace

TEST_F(TabletWindowTest, ChosenTabletGoesIntoThePressedPlace) {
    Deliver({{11, 3}, {12}}, {11, 11});
    Open(Enum_MapaeMainTab::Info);
    const MapaeInfoCon& page = *window->InfoCon;
    window->ClickSubTab(6); // the lowest grade
    App::RunFrames(2);
    Row(12)->ClickMapaeIcon();
    page.List_MapaeSlot[3]->ClickMapaeSlot();
    EXPECT_TRUE(IsTold("슬롯은 순서대로 채울 수 있습니다.")) << "the third is free";
    EXPECT_TRUE(Sent().Empty());
    // The list was scrolled: its row shows another tablet now.
    const Ref<ListItem_Mapae> row = Row(12);
    window->SetListItem(Listed().IndexOf(11), row, true, 0);
    EXPECT_FALSE(IsShown(page.Obj_SelectMapae) && page.Obj_SelectMapae->Parent().Get() == &row->Object());
    page.List_MapaeSlot[1]->ClickMapaeSlot();
    const auto sent = Placings();
    ASSERT_EQ(sent.Count(), 2);
    EXPECT_EQ(sent[0].i32RequestType, ToInt(Act::ENUM_MAPAE_UNEQUIP)) << "what lies there comes out first";
    EXPECT_EQ(sent[0].i32MapaeIndex, 11);
    EXPECT_EQ(sent[1].i32RequestType, ToInt(Act::ENUM_MAPAE_EQUIP));
    EXPECT_EQ(sent[1].i32MapaeIndex, 12);
    EXPECT_EQ(sent[1].i32MapaeSlotIndex, 1);
    EXPECT_FALSE(IsShown(page.Obj_SelectMapae)) << "whatever the answer is";

    Row(14)->ClickMapaeIcon(); // one that the player doesn't have shows its stats, and no more
    EXPECT_EQ(page.Text_StatTitle->GetText(), Tablets::RowOf(14)->strMapae_Name);
    Row(14)->ClickMapaeIcon();
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(TabletWindowTest, SubSlotsGiveTheirPart) {
    Deliver({{11, 4}}, {11, 0, 0, 11});
    Open(Enum_MapaeMainTab::Info);
    EXPECT_EQ(window->InfoCon->effStats.Get(ToInt(Item_Option::ITO_ADD_HP)), 99 + 19) << "20 %, cut off";
}

TEST_F(TabletWindowTest, BestTabletsOfTheOwnClassComeFirst) {
    me->level = 10;
    me->_Job = JOB_TYPE::SWORDMAN;
    Deliver({{21}, {13, 2}, {52}, {61}, {22}, {51}}, {21});
    Open(Enum_MapaeMainTab::Info);
    window->InfoCon->ClickAllAutoEquip();
    EXPECT_EQ(window->InfoCon->mapaeSlot, (List<int>{52, 22, 13, 13, 61, 51}));
    window->Close();
    EXPECT_TRUE(window->Object().ActiveSelf()) << "not while it works";
    window->InfoCon->ClickAllAutoEquip();
    EXPECT_TRUE(IsTold("쿨타임 중에는 누를 수 없습니다."));
    for (int step = 0; step < 7; ++step) {
        SCOPED_TRACE(step);
        Pass(1.1); // however long the answer takes
        const auto sent = Placings();
        ASSERT_EQ(sent.Count(), 1);
        EXPECT_EQ(sent[0].i32RequestType, ToInt(step == 0 ? Act::ENUM_MAPAE_UNEQUIP : Act::ENUM_MAPAE_EQUIP));
        EXPECT_EQ(sent[0].i32MapaeSlotIndex, std::max(step - 1, 0));
        SP_MAPAE answer;
        answer.i32RequestType = sent[0].i32RequestType;
        answer.i32MapaeIndex = sent[0].i32MapaeIndex;
        answer.i32MapaeSlotIndex = sent[0].i32MapaeSlotIndex;
        Arrives(answer);
    }
    Pass(1.1);
    EXPECT_TRUE(Placings().Empty());

    window->InfoCon->ClickAllAutoEquip();
    ASSERT_EQ(Placings().Count(), 1);
    SP_MAPAE refusal;
    refusal.i32Result = ENUM_ALL_ERROR_FAILED;
    Arrives(refusal);
    Pass(1.1);
    EXPECT_TRUE(Placings().Empty()) << "the others would be refused, too";
    window->Close();
    EXPECT_FALSE(window->Object().ActiveSelf());
}

TEST_F(TabletWindowTest, OnlySpareCopiesAreTakenApart) {
    Deliver({{11, 5, Tablets::FullyGrown}, {12, 2}, {13, 1}, {14, 4}}, {11, 11, 12});
    Game().dicMapae_HoldData[14]->bIsLock = true;
    Open(Enum_MapaeMainTab::Info);
    window->ClickScrap_Auto();
    EXPECT_NE(window->Text_ScrapGrown->GetText().find("끝까지 키운 마패 2개"), std::string::npos);
    window->ClickScrap_Confirm();
    const auto request = Sent<CP_MAPAE_AUTO>();
    EXPECT_EQ(request.i32ScrapCount, 1);
    EXPECT_EQ(request.i32MapaeDecompositionIndex[0], 11);
    EXPECT_NE(window->Text_ScrapPiece->GetText().find("2"), std::string::npos);
}

TEST_F(TabletWindowTest, GrowingIsCheaperAtAStationOfTheOwnClan) {
    Deliver({{31, 2}});
    Stations();
    Open(Enum_MapaeMainTab::GrowUp);
    MapaeGrowUpCon& page = *window->GrowUpCon;
    page.ClickUpgrade();
    EXPECT_TRUE(HasToast("UI.MAPAE.UPGRADE.ERROR.NEED_ALL_SELECT"));
    Row(31)->ClickMapaeIcon();
    EXPECT_EQ(page.price.Coins, 4400);
    me->munpaInfo = std::make_shared<MunpaInfo>();
    me->munpaInfo->MunpaUnique = OwnClan;
    page.List_Stations[1]->SelectStation();
    EXPECT_EQ(page.price.Coins, 3960);
}

TEST_F(TabletWindowTest, GrowingTakesItsTimeUnlessItIsStopped) {
    Deliver({{31, 2}, {41, 1, 5}, {11, 1, 5}});
    Stations();
    Game().money = 100'000;
    Game().mapaePiece = 100;
    Open(Enum_MapaeMainTab::GrowUp);
    MapaeGrowUpCon& page = *window->GrowUpCon;
    EXPECT_EQ(Listed(), (List<int>{41, 31, 11}));
    Row(31)->ClickMapaeIcon();
    page.List_Stations[1]->SelectStation();

    page.ClickUpgrade();
    page.ConfirmGrowUp->ClickUpgrade();
    Pass(2.1);
    page.ConfirmGrowUp->Close();
    Pass(2.1);
    EXPECT_TRUE(Sent().Empty());
    page.ClickUpgrade();
    page.ConfirmGrowUp->ClickUpgrade();
    page.ConfirmGrowUp->ClickUpgrade();
    Pass(3.3);
    const auto request = Sent<CP_MAPAE_UPGRADE>();
    EXPECT_EQ(request.i32MapaeIndex, 31);
    EXPECT_EQ(request.i32StationIndex, 2);

    SP_MAPAE_UPGRADE answer;
    answer.i32MapaeIndex = 31;
    answer.NewMapae._i32Index = 31;
    answer.NewMapae._i32Level = 2;
    Arrives(answer);
    Pass(1.3);
    EXPECT_FALSE(page.ConfirmGrowUp->Object().ActiveSelf());
    EXPECT_EQ(page.currentMapaeLevel, 2);

    Row(11)->ClickMapaeIcon(); // a plain one can't go on; a better one could begin anew
    EXPECT_EQ(page.currentMapaeIdx, 0);
    Row(41)->ClickMapaeIcon();
    EXPECT_EQ(page.currentMapaeIdx, 41);
    EXPECT_EQ(page.currentStationIdx, 0);
}

TEST_F(TabletWindowTest, GrownOnesBeginAnewFromTheFourthGradeOnWhereverItIsAsked) {
    constexpr int ResetStation = 6;
    Deliver({{31, 1, 3}, {41, 1, 3}});
    Stations();
    Game().money = 100'000;
    Game().rubies = 5000;
    Open(Enum_MapaeMainTab::GrowUp);
    MapaeGrowUpCon& page = *window->GrowUpCon;
    for (const bool atStation : {true, false}) {
        const auto ask = [&](int tablet) {
            page.SetSelectedMapae(tablet, true);
            if (atStation) {
                page.SetSelectedStation(page.List_Stations[ResetStation - 1]);
                page.ClickUpgrade();
            } else {
                page.ClickResetMapae();
            }
            App::RunFrames(5); // the question's window is loaded
            return manager->IsUIConActive(enum_UICon::UICon_Confirm_Cost_Ex);
        };
        EXPECT_FALSE(ask(31)) << atStation;
        EXPECT_TRUE(HasToast("UI.MAPAE.RESET.ERROR.NOT_HERO_GRADE"));
        ASSERT_TRUE(ask(41)) << atStation;
        manager->Find<UICon>(enum_UICon::UICon_Confirm_Cost_Ex)->Close();
    }
}

TEST_F(TabletWindowTest, UnaskedGrowthEndsWhenAnotherTabletIsChosen) {
    Deliver({{31}, {21}});
    Game().money = 100'000;
    Game().mapaePiece = 100;
    Open(Enum_MapaeMainTab::GrowUp);
    MapaeGrowUpCon& page = *window->GrowUpCon;
    EXPECT_EQ(page.currentStationIdx, 0);
    Stations();
    EXPECT_EQ(page.currentStationIdx, 1) << "they have come late";
    page.ClickSkip();
    Row(31)->ClickMapaeIcon();
    page.ClickUpgrade();
    Pass(1.1);
    Row(21)->ClickMapaeIcon();
    Pass(3.1);
    EXPECT_TRUE(Sent().Empty());
    page.ClickUpgrade();
    Pass(3.3);
    EXPECT_EQ(Sent<CP_MAPAE_UPGRADE>().i32MapaeIndex, 21);
}

TEST_F(TabletWindowTest, GrowsByItselfUntilAnError) {
    Deliver({{31}});
    Stations();
    Game().money = 100'000;
    Game().mapaePiece = 100;
    Open(Enum_MapaeMainTab::GrowUp);
    MapaeGrowUpCon& page = *window->GrowUpCon;
    Row(31)->ClickMapaeIcon();
    const auto start = [&] {
        page.ClickAutoUpgrade();
        page.AutoGrowUp->ClickAutoUpgrade();
        Sent<CP_MAPAE_UPGRADE>();
    };
    start();
    Requests::EndAll(RequestEnd::Refused); // the server doesn't say what it refuses
    EXPECT_FALSE(page.bIsAutoUpgrade);
    start();
    SP_MAPAE_UPGRADE answer;
    answer.i32Result = 1;
    answer.i32MapaeIndex = 31;
    Arrives(answer);
    Pass(2.2);
    Sent<CP_MAPAE_UPGRADE>(); // the next try
    answer.i32Result = ENUM_ALL_ERROR_MAPAE_UPGRADE_PIECE;
    Arrives(answer);
    Pass(3.1);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(page.bIsAutoUpgrade);
}

TEST_F(TabletWindowTest, FourDifferentOnesOfTheGradeAreGiven) {
    Deliver(
        {{11, 1, 5}, {12, 1, 5}, {13, 1, 5}, {14, 1, 5}, {15, 1, 5}, {16, 1, 4}, {21, 1, 5}, {51, 1, 5}, {61, 1, 5}});
    Stations();
    Game().money = 100'000;
    Game().mapaePiece = 100;
    Open(Enum_MapaeMainTab::GrowUp);
    MapaeGrowUpCon& page = *window->GrowUpCon;
    page.ClickMapaeListTab(MapaeGrowUpCon::Evolving);
    EXPECT_EQ(Listed(), (List<int>{51, 21, 11, 12, 13, 14, 15})) << "neither the best grade nor what still grows";
    window->ClickSubTab(2);
    EXPECT_EQ(Listed(), List<int>{51}) << "its own tab has it, too";
    window->ClickSubTab(0);
    for (int tablet : {11, 12, 21, 12, 13, 14}) page.SetSelectedMapae(tablet, false);
    EXPECT_TRUE(IsTold("같은 등급의 마패만"));
    EXPECT_TRUE(IsTold("마패 재료를 중복 사용할 수 없습니다."));
    page.ClickUpgrade();
    EXPECT_TRUE(HasToast("UI.MAPAE.EVOLUTION.ERROR.NEED_ALL_SELECT"));
    page.ClickMapaeMaterial(1); // gives the first one back
    EXPECT_EQ(page.list_MapaeMaterialsIdx, (List<int>{13, 14}));
    EXPECT_EQ(page.List_MapaeMaterials[0]->RegistMapaeIndex, 13);
    EXPECT_EQ(page.List_MapaeMaterials[2]->RegistMapaeIndex, 0);
    page.SetSelectedMapae(15, false);
    page.SetSelectedMapae(12, false);
    page.ClickUpgrade();
    page.ConfirmEvolution->ClickEvolution();
    Pass(3.3);
    const auto request = Sent<CP_MAPAE_EVOLUTION>();
    EXPECT_EQ(request._i32MainMapeIndex, 11);
    EXPECT_EQ((List<int>(request._i32MaterialIndex.begin(), request._i32MaterialIndex.end())),
              (List<int>{13, 14, 15, 12}));
}

TEST_F(TabletWindowTest, EngravingLocksUntilItsResultIsShown) {
    Deliver({{11}});
    Game().money = 10'000;
    Game().mapaePiece = 5;
    Own(Hide, 0, 2);
    Open(Enum_MapaeMainTab::Engraving);
    MapaeEngravingCon& page = *window->EngravingCon;
    page._engravingSlots[2]->ClickSlotList();
    EXPECT_EQ(page._engravingUpgrade[1]->Text_New->GetText(), "30%");
    page.Click_Engraving();
    EXPECT_TRUE(HasToast("UI.MAPAE.ENGRAVING.MATERIAL.LACK"));
    EXPECT_FALSE(Requests::IsLocked(UILock::Mapae));

    Own(Hide, 0, 2);
    page._engravingSlots[2]->ShowAnew();
    page.Click_Engraving();
    Pass(3.3);
    EXPECT_EQ(Sent<CP_MAPAE_SLOT_ENCHANT>().i32SubSlotIndex, 2u);
    EXPECT_TRUE(Requests::IsLocked(UILock::Mapae));
    SP_MAPAE_SLOT_ENCHANT answer;
    answer.i32SubSlotIndex = 2;
    answer.i32SubSlotStep = 1;
    Arrives(answer);
    EXPECT_EQ(page._engravingSlots[2]->Text_Step->GetText(), "+1");
    Pass(0.6);
    EXPECT_FALSE(Requests::IsLocked(UILock::Mapae));

    page.Click_Engraving(); // closed by something else meanwhile: the player isn't shut out
    window->Object().SetActive(false);
    EXPECT_FALSE(Requests::IsLocked(UILock::Mapae));
}

TEST_F(TabletWindowTest, StepsOfCollectionsAddUpAndLendTheirLooks) {
    Deliver({{11}}, {11});
    Game().dicMapae_CollectionData = {{11, 5}, {21, 1}, {12, 0}};
    Open(Enum_MapaeMainTab::Collect);
    const auto& rows = window->CollectionCon->infiniteScroll_Collect->list_ListItem;
    EXPECT_EQ(window->CollectionCon->dic_AllEff.Get(ToInt(Item_Option::ITO_ADD_HP)), 1 + 2 + 3 + 2);
    EXPECT_EQ(window->CollectionCon->dic_AllEff.Get(ToInt(Item_Option::ITO_RANGED_DEF)), 1);
    window->ClickSubTab(6);
    EXPECT_FLOAT_EQ(rows[0].As<ListItem_MapaeCollection>()->Slider_Progress->Value(), 0.5f);

    window->ClickMainTab(ToInt(Enum_MapaeMainTab::Appearance));
    EXPECT_EQ(window->AppearanceCon->List_MapaeSkin, (List<int>{21, 11}));
    Row(21)->ClickMapaeIcon();
    window->AppearanceCon->ClickEquipSkin();
    const auto request = Sent<CP_MAPAE>();
    EXPECT_EQ(request.i32RequestType, ToInt(Act::ENUM_MAPAE_EQUIP_SKIN));
    EXPECT_EQ(request.i32MapaeIndex, 21);
    window->AppearanceCon->SetSkinIndex(21);
    window->AppearanceCon->SetFlag();
    EXPECT_EQ(window->AppearanceCon->Image_Model->FlagModelSocket->_ModelName, "Ride_HorseFlag_S");
}

TEST_F(TabletWindowTest, ChancesFollowTheStationsLevel) {
    manager->ConfirmWin_MapaeProb(0, 1);
    App::RunFrames(4);
    const auto chances = manager->Find<UICon_ConfirmWin_MapaeProb>(enum_UICon::UICon_ConfirmWin_MapaeProb);
    ASSERT_TRUE(chances);
    const auto fails = [&] { return chances->_Text_FailProb->GetText(); };
    EXPECT_EQ(fails(), "30.00%") << "the lowest level";
    chances->_Slider_StationLv->SetValue(5);
    EXPECT_EQ(fails(), "10.00%");
    chances->OnRankTabClicked(6);
    EXPECT_EQ(fails(), "-") << "nothing is better";
    EXPECT_EQ(chances->_InfinitScroll->GetDataCnt(), 0);
}
