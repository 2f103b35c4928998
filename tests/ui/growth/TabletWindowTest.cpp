// The window of tablets: placing them, taking them apart, their collections and their looks.
#include "ui/growth/TabletsFixture.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "game/News.h"
#include "protocol/Growth.h"
#include "tables/ResultCodes.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/growth/tablets/MapaeRegistIcon.h"
#include "ui/growth/tablets/MountView.h"
#include "ui/growth/tablets/TabletParts.h"
#include "world/ModelSocket.h"

using TabletWindowTest = TabletsFixture;

// Deliver takes the tablets held, with their number of copies, and then what lies in each place,
// where 0 is an empty one. Choosing a tablet and pressing a place are two steps, and the choice
// has to survive the reuse of rows between them. Here the pony lies in places 0 and 1, so place 2
// is the next free one and pressing index 3 is refused without a request.
TEST_F(TabletWindowTest, ChosenTabletGoesIntoThePressedPlace) {
    Deliver({{Pony, 3}, {Donkey}}, {Pony, Pony});
    Open(Enum_MapaeMainTab::Info);
    const MapaeInfoCon& page = *window->InfoCon;
    window->ClickSubTab(TabOfGrade(1));
    App::RunFrames(2);
    manager->Image_Select_ListItem = SceneObject::Create("Frame"); // it comes from a pool, which this test doesn't have
    Row(Donkey)->ClickMapaeIcon();
    page.List_MapaeSlot[3]->ClickMapaeSlot();
    EXPECT_TRUE(IsTold("슬롯은 순서대로 채울 수 있습니다.")) << "the third is free";
    EXPECT_TRUE(Sent().Empty());
    // As when the list was scrolled, and the row shows another tablet.
    const Ref<ListItem_Mapae> row = Row(Donkey);
    EXPECT_TRUE(manager->CheckParent_Select_ListItem(&row->Object()));
    // The same row now shows the pony, so the frame has to leave it. The donkey itself stays
    // chosen, as the press on the place shows.
    window->SetListItem(Listed().IndexOf(Pony), row, true, 0);
    EXPECT_FALSE(manager->CheckParent_Select_ListItem(&row->Object()));
    page.List_MapaeSlot[1]->ClickMapaeSlot();
    const auto sent = AllSent<CP_MAPAE>();
    // Both requests go out at once, without waiting for an answer to the first, so their order
    // alone makes sure that the place is free.
    ASSERT_EQ(sent.Count(), 2);
    EXPECT_EQ(sent[0].i32RequestType, ToInt(Act::ENUM_MAPAE_UNEQUIP)) << "what lies there comes out first";
    EXPECT_EQ(sent[0].i32MapaeIndex, Pony);
    EXPECT_EQ(sent[1].i32RequestType, ToInt(Act::ENUM_MAPAE_EQUIP));
    EXPECT_EQ(sent[1].i32MapaeIndex, Donkey);
    EXPECT_EQ(sent[1].i32MapaeSlotIndex, 1);
    EXPECT_FALSE(window->marked.Chosen()) << "whatever the answer is";

    Row(Foal)->ClickMapaeIcon(); // a tablet that the player doesn't have only shows its stats
    EXPECT_EQ(page.Text_StatTitle->GetText(), Tablets::RowOf(Foal)->strMapae_Name);
    Row(Foal)->ClickMapaeIcon();
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(TabletWindowTest, ASlotOpensWithThePlayersLevel) {
    constexpr int Closed = 5;
    Deliver({{Pony}});
    Open(Enum_MapaeMainTab::Info);
    const MapaeRegistIcon& slot = *window->InfoCon->List_MapaeSlot[Closed];
    EXPECT_TRUE(IsShown(slot.Obj_Lock));
    // Taken from the slot itself, so the test holds whatever level the slot asks for.
    me->level = slot.iNeedLevel;
    // Changing the level doesn't reach the window by itself; the news makes the slot look again.
    News::Tell(Refresh::Level);
    EXPECT_FALSE(IsShown(slot.Obj_Lock));
}

TEST_F(TabletWindowTest, OnlyASlotThatIsMarkedIsEmptiedWithOnePress) {
    Deliver({{Pony}}, {Pony});
    Open(Enum_MapaeMainTab::Info);
    const Ref<MapaeRegistIcon> slot = window->InfoCon->List_MapaeSlot[0];
    slot->ClickMapaeSlot();
    for (const auto page : {Enum_MapaeMainTab::GrowUp, Enum_MapaeMainTab::Info}) window->ClickMainTab(ToInt(page));
    // Changing pages may send requests that have nothing to do with the slot.
    Sent().Clear();
    // With the mark gone, this press only marks the slot again. The next one empties it.
    slot->ClickMapaeSlot();
    EXPECT_TRUE(AllSent<CP_MAPAE>().Empty()) << "its mark was gone with the page";
    slot->ClickMapaeSlot();
    EXPECT_EQ(Sent<CP_MAPAE>().i32RequestType, ToInt(Act::ENUM_MAPAE_UNEQUIP));
}

TEST_F(TabletWindowTest, SubSlotsGiveTheirPart) {
    Deliver({{Pony, 4}}, {Pony, 0, 0, Pony});
    Open(Enum_MapaeMainTab::Info);
    // The same tablet lies in places 0 and 3. The first gives its full value and the other, a sub
    // slot, a fifth, so the sum is OwnLife + OwnLife / 5.
    EXPECT_EQ(window->InfoCon->effStats().Get(ToInt(Item_Option::ITO_ADD_HP)), OwnLife + OwnLife / 5)
        << "a fifth of it";
}

TEST_F(TabletWindowTest, BestTabletsOfTheOwnClassComeFirst) {
    me->level = 10;
    me->_Job = JOB_TYPE::SWORDMAN;
    Deliver({{Chestnut}, {Mule, 2}, {BlackStar}, {Girin}, {Grey}, {RedHare}}, {Chestnut});
    Open(Enum_MapaeMainTab::Info);
    window->InfoCon->ClickAllAutoEquip();
    // The plan is there before any request is answered. The mule has two copies and fills two
    // places; the girin, though of the best grade, comes fifth because the class goes first. The
    // chestnut is left over.
    EXPECT_EQ(window->InfoCon->mapaeSlot(), (List<int>{BlackStar, Grey, Mule, Mule, Girin, RedHare}));
    // Closing is refused while requests are still to come.
    window->Close();
    EXPECT_TRUE(window->Object().ActiveSelf()) << "not while it works";
    window->InfoCon->ClickAllAutoEquip();
    EXPECT_TRUE(IsTold("쿨타임 중에는 누를 수 없습니다."));
    Pass(1.1);
    const auto first = Sent<CP_MAPAE>();
    EXPECT_EQ(first.i32RequestType, ToInt(Act::ENUM_MAPAE_UNEQUIP)) << "the chestnut comes out";
    EXPECT_EQ(first.i32MapaeSlotIndex, 0);
    // The next step is sent only after this answer, so without it the loop below would find
    // nothing.
    Obeyed(first);
    // One removal and six placings make seven requests in all, each a little over a second after
    // the last answer.
    for (int slot = 0; slot < 6; ++slot) {
        SCOPED_TRACE(slot);
        Pass(1.1); // the next request comes a moment after the answer
        const auto request = Sent<CP_MAPAE>();
        EXPECT_EQ(request.i32RequestType, ToInt(Act::ENUM_MAPAE_EQUIP));
        EXPECT_EQ(request.i32MapaeSlotIndex, slot);
        Obeyed(request);
    }
    Pass(1.1);
    EXPECT_TRUE(AllSent<CP_MAPAE>().Empty());

    // Starting again is possible once all is done, and again only the first request goes out
    // before an answer.
    window->InfoCon->ClickAllAutoEquip();
    ASSERT_EQ(AllSent<CP_MAPAE>().Count(), 1);
    SP_MAPAE refusal;
    refusal.i32Result = ENUM_ALL_ERROR_FAILED;
    Arrives(refusal);
    Pass(1.1);
    EXPECT_TRUE(AllSent<CP_MAPAE>().Empty()) << "the others would be refused, too";
    window->Close();
    // The refusal has ended the work, so the window may close again.
    EXPECT_FALSE(window->Object().ActiveSelf());
}

TEST_F(TabletWindowTest, TheOnlyCopyComesOutBeforeItMovesToABetterSlot) {
    constexpr int OfCashShop = 71; // such tablets aren't chosen automatically
    Deliver({{OfCashShop}, {Pony}}, {OfCashShop, Pony});
    Open(Enum_MapaeMainTab::Info);
    window->InfoCon->ClickAllAutoEquip();
    struct Expected {
        Act What;
        int Place;
    };
    // The pony has one copy, which lies in place 1 but belongs in place 0. Place 0 is emptied of
    // the other tablet, then the pony comes out of place 1, and only then can it be placed anew.
    for (const Expected& step : {Expected{Act::ENUM_MAPAE_UNEQUIP, 0}, Expected{Act::ENUM_MAPAE_UNEQUIP, 1},
                                 Expected{Act::ENUM_MAPAE_EQUIP, 0}}) {
        Pass(1.1);
        const auto request = Sent<CP_MAPAE>();
        EXPECT_EQ(request.i32RequestType, ToInt(step.What));
        EXPECT_EQ(request.i32MapaeSlotIndex, step.Place);
        Obeyed(request);
    }
}

TEST_F(TabletWindowTest, OnlySpareCopiesAreTakenApart) {
    Deliver({Grown(Pony, 5), {Donkey, 2}, {Mule, 1}, {Foal, 4}}, {Pony, Pony, Donkey});
    // Its four copies would otherwise be spare, as none of them lies in a slot.
    Game().dicMapae_HoldData[Foal]->bIsLock = true;
    Open(Enum_MapaeMainTab::Info);
    window->ClickScrap_Auto();
    // Copies in slots and one more are held back. Of five ponies two lie in slots and one is kept,
    // which leaves 2. The donkey has 2 - 1 - 1 = 0 and the mule 1 - 1 = 0.
    EXPECT_NE(window->Text_ScrapGrown->GetText().find("강화를 끝까지 마친 마패 2개"), std::string::npos);
    App::RunFrames(2);
    window->infiniteScroll_Scrap->list_ListItem[0].As<ListItem_Mapae>()->ClickMapaeIcon();
    EXPECT_FALSE(window->marked.Chosen()) << "the page below is covered";
    window->ClickScrap_Confirm();
    const auto request = Sent<CP_MAPAE_AUTO>();
    // This counts kinds of tablets, not copies: two ponies are one entry.
    EXPECT_EQ(request.i32ScrapCount, 1);
    EXPECT_EQ(request.i32MapaeDecompositionIndex[0], Pony);
    EXPECT_NE(window->Text_ScrapPiece->GetText().find("2"), std::string::npos);
}

TEST_F(TabletWindowTest, StepsOfCollectionsAddUpAndLendTheirLooks) {
    Deliver({{Pony}}, {Pony});
    // The stages of a collection begin at 1, 3 and 5.
    Game().dicMapae_CollectionData = {{Pony, 5}, {Chestnut, 1}, {Donkey, 0}};
    Open(Enum_MapaeMainTab::Collect);
    const auto& rows = window->CollectionCon->infiniteScroll_Collect->list_ListItem;
    // With 5 the pony has reached all three stages, which give 1, 2 and 3. The chestnut adds 2 and
    // the donkey, at 0, nothing, so the sum is 8.
    EXPECT_EQ(window->CollectionCon->dic_AllEff.Get(ToInt(Item_Option::ITO_ADD_HP)), 1 + 2 + 3 + 2)
        << "the pony's and the other's";
    EXPECT_EQ(window->CollectionCon->dic_AllEff.Get(ToInt(Item_Option::ITO_RANGED_DEF)), 1);
    window->ClickSubTab(TabOfGrade(1));
    EXPECT_FLOAT_EQ(rows[0].As<ListItem_MapaeCollection>()->Slider_Progress->Value(), 0.5f);

    window->ClickMainTab(ToInt(Enum_MapaeMainTab::Appearance));
    // Looks depend on the collection and not on what is held: the chestnut wasn't delivered but
    // has reached its first stage. The donkey has reached none and is missing.
    EXPECT_EQ(window->AppearanceCon->List_MapaeSkin, (List<int>{Chestnut, Pony}));
    Row(Chestnut)->ClickMapaeIcon();
    window->AppearanceCon->ClickEquipSkin();
    const auto request = Sent<CP_MAPAE>();
    EXPECT_EQ(request.i32RequestType, ToInt(Act::ENUM_MAPAE_EQUIP_SKIN));
    EXPECT_EQ(request.i32MapaeIndex, Chestnut);
    // Set by hand in place of an answer, and before SetFlag, so that the flag is made for the
    // chestnut's look.
    window->AppearanceCon->SetSkinIndex(Chestnut);
    window->AppearanceCon->SetFlag();
    EXPECT_EQ(window->AppearanceCon->Image_Model->FlagModelSocket->_ModelName, "Ride_HorseFlag_S");
}

TEST_F(TabletWindowTest, AListCanHaveTheDrawnOnesThatWait) {
    Deliver({{Pony}});
    Open(Enum_MapaeMainTab::Info);
    SP_REDRAWLIST list;
    list.iType = ToInt(ConfirmType::Mapae);
    // Place 0 stays empty, so the first row can show this result only if gaps are skipped.
    list.stRedrawList[1] = {.iIndex = 7, .iGrade = 5, .iItemIndex = RedHare};
    Arrives(list);
    const Ref<ListItem_Mapae> row = Row(Pony);
    // The last argument decides where the row's content comes from: here from the results that
    // wait, not from the tablets held.
    window->SetListItem(0, row, true, ToInt(Enum_MapaeMainTab::Redraw));
    EXPECT_EQ(row->iEachIndex, RedHare);
    // The key is the server's number for the result, not its position, since an answer about it
    // needs that number.
    EXPECT_EQ(row->DataKey, 7);
    // Only one result waits, so position 1 is past the end. The row is hidden, or it would still
    // show the one before.
    window->SetListItem(1, row, true, ToInt(Enum_MapaeMainTab::Redraw));
    EXPECT_FALSE(IsShown(row));
}
