// Emblems: the slots of equipment, moving emblems from one item to another, and joining them.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/News.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/SocketStone.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthLimits.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/stones/Control_Emblem_Equip.h"
#include "ui/stones/Control_Emblem_Succession.h"
#include "ui/stones/Control_Emblem_Synthesis.h"
#include "ui/stones/EmblemIcon.h"
#include "ui/stones/ListItem_Emblem_Equip.h"
#include "ui/stones/UICon_Confirm_EmblemSlotChange.h"
#include "ui/stones/UICon_Emblem.h"

namespace {
constexpr int MovingStone = 31061, SlotMaterial = 3006;
using Page = UICon_Emblem::Page;

// Tests first fill the bag through OwnWith or Own, then open the window, and then reach the listed
// items by their place. In these lists items stand in the order in which they were given. What the
// window wants from the server is read through Sent, which Open empties, so a test sees what its
// own presses have caused.
class EmblemWindowTest : public ItemsFixture {
protected:
    using Item = std::shared_ptr<ItemLiveData_New>;
    using enum EMBLEM_SHAPE_TYPE;
    // An emblem's number consists of its shape and its rank.
    static constexpr int Emblem(int shape, int rank) { return 100 * shape + rank; }
    // An item whose first slot has this shape.
    Item OwnWith(EMBLEM_SHAPE_TYPE shape) {
        const Item item = Own(Hat);
        // The record carries the item's number too, so a request built from either one names the
        // same item.
        item->_ItemInfo_New.i64unique = item->unique;
        // A shape without a rank or an option is an open slot that has no emblem yet. A slot whose
        // bits are all zero is closed.
        item->_ItemInfo_New.dwDetail = ItemDetail::EmblemShape.Of(ToInt(shape));
        return item;
    }
    // ASSERT_TRUE can stand only in a function that returns nothing, so the window is handed over
    // in a member.
    void Open(Page page) {
        Game().inventoryCnt = 20;
        window = WindowFixture::Open<UICon_Emblem>(enum_UICon::UICon_Emblem);
        ASSERT_TRUE(window);
        window->OnMainTabClick(page);
        App::RunFrames(2);
        // This comes after the frames, so that requests sent while the window opens are dropped as
        // well.
        Sent().Clear();
    }
    Ref<Control_Emblem_Equip> OpenEngraving() {
        Open(Page::Engraving);
        return window->Object().GetComponentInChildren<Control_Emblem_Equip>(true);
    }
    // A cell is a place on the screen and not an item. When the list moves, the same cell may show
    // another item, so look it up by its place when it is needed.
    ListItem_Emblem_Equip& Cell(int place) {
        return *window->infinitScroll->list_ListItem[place].As<ListItem_Emblem_Equip>();
    }
    Ref<UICon_Emblem> window;
};
} // namespace

// The cells are 0 for `to`, 1 for `closed`, 2 for `from` and 3 for `third`. The first press
// chooses the target, which may have a slot of the shape CLOSE. The next one has to choose the
// source, and there such an item is refused.
TEST_F(EmblemWindowTest, MovesFromTheSecondItemToTheFirst) {
    ShowToasts();
    const Item to = OwnWith(CLOSE), closed = OwnWith(CLOSE), from = OwnWith(GUARDIAN), third = OwnWith(GUARDIAN);
    Open(Page::Succession);
    const auto page = window->GetSuccessionCon();
    Cell(0).ClickListItem();
    App::RunFrames(2);
    // Nothing marks the unfit item beforehand. The player learns of it from the message after the
    // press.
    EXPECT_FALSE(IsShown(Cell(1)._Image_Blur));
    Cell(1).ClickListItem();
    EXPECT_TRUE(HasToast("Control_Emblem_Equip.OnClickSideTab.553.64")) << "it has no emblem that could be moved";
    // There is a target but no source yet, so this press must stay without effect even when time
    // goes by.
    page->ClickSuccession();
    App::RunFrame(3);
    EXPECT_TRUE(Sent().Empty());
    Cell(2).ClickListItem();
    // Both roles are taken by now. The third item must replace neither of them, which the numbers
    // in the request prove below.
    Cell(3).ClickListItem();
    EXPECT_TRUE(HasToast("SYSTEM.EMBLEM.SUCCESSION.BOTH_CHOSEN"));
    // The material comes only here, so the press above had neither a source nor material, and this
    // one has both.
    OwnSome(MovingStone, 50);
    page->ClickSuccession();
    // The request doesn't go out at the press itself, so time has to pass before it is read.
    Pass(3, 0.1);
    const auto asked = Sent<CP_EMBLEM_SUCCESSION>();
    EXPECT_EQ(asked.i64TargetItemUnique, to->unique);
    EXPECT_EQ(asked.i64MaterialItemUnique, from->unique);
}

// The item in cell 1 has stones and is tried in both roles. As the target it is refused with a
// message, and as the source it must not lead to a request.
TEST_F(EmblemWindowTest, StonesCantBeMoved) {
    ShowToasts();
    OwnWith(CLOSE);
    // The reference points into the item's record. The pointer that OwnWith returns is gone after
    // this line, so the reference is good only because the bag holds the item as well.
    uint32_t& stones = OwnWith(CLOSE)->_ItemInfo_New._ui32DetailThree;
    // Stone 1 goes into socket 0 and stone 2 into socket 1, both with strength 1. They lie in the
    // same field as the third emblem slot.
    for (int socket : {0, 1}) SocketStone{socket + 1, 1}.PutInto(stones, socket);
    OwnSome(MovingStone, 50);
    Open(Page::Succession);
    const auto page = window->GetSuccessionCon();
    Cell(1).ClickListItem();
    EXPECT_TRUE(HasToast("SYSTEM.EMBLEM.SUCCESSION.ITEM_STONE_ERROR")) << "as the target";
    // Cell 0 becomes the target now, since the refused item has left that role free. So the next
    // press tries the item with stones as the source.
    Cell(0).ClickListItem();
    Cell(1).ClickListItem();
    page->ClickSuccession();
    Pass(3, 0.1);
    EXPECT_TRUE(Sent().Empty());
}

// The server keeps both in one place. There a single stone, if it is weak and in the middle, looks like an open slot.
TEST_F(EmblemWindowTest, TellsAStoneFromAnOpenSlot) {
    // The item is built from the bare record, so this checks how the bits are read. A stone counts
    // as present if its GemElement isn't zero.
    const auto hasStone = [](const ItemInfo_New& record) {
        return std::ranges::any_of(ItemLiveData_New(record).Stones, &ItemLiveData_New::Stone::GemElement);
    };
    ItemInfo_New withSlot(Sword, 0), withStone(Sword, 0);
    // Both records use the same field. This one has the shape of an open third slot, the other one
    // a stone of strength 1 in socket 1, the middle of three.
    withSlot._ui32DetailThree = ItemDetail::EmblemShape.Of(ToInt(MARTIAL_ARTS));
    SocketStone{.Number = 3, .Strength = 1}.PutInto(withStone._ui32DetailThree, 1);
    EXPECT_FALSE(hasStone(withSlot));
    EXPECT_TRUE(hasStone(withStone));
    OwnWith(CLOSE)->_ItemInfo_New._ui32DetailThree = withStone._ui32DetailThree;
    const auto page = OpenEngraving();
    // The window has asked for its emblems while it opened. The answer must be in before the page
    // is used, as it is covered until then.
    Requests::EndAll(RequestEnd::Answered);
    Cell(0).ClickListItem();
    App::RunFrames(2);
    EXPECT_TRUE(IsShown(page->Obj_HasStones));
    EXPECT_FALSE(IsShown(page->RightCon)) << "the server would refuse what can be done there";
}

// Every pair of slots and every triple of stones is tried, because the two share their bits and a
// single mix-up would show an item wrongly. With 15 kinds in 4 strengths and the free socket there
// are 61 choices for a socket, and 61 * 61 * 61 = 226,981 triples.
TEST_F(EmblemWindowTest, TellsAllStonesFromAllEmblems) {
    constexpr int Kinds = 15, Strengths = 4, Options = 5;
    // The first entry is an empty stone, which stands for a free socket. So items with one or two
    // stones are covered, and also the one without any.
    List<SocketStone> stones{{}};
    for (int kind = 1; kind <= Kinds; ++kind)
        for (int strength = 1; strength <= Strengths; ++strength) stones.Add({kind, strength});
    for (const SocketStone& first : stones)
        for (const SocketStone& second : stones)
            for (const SocketStone& third : stones) {
                // PutInto adds one stone after the other to the same field, so each triple needs a
                // record that starts empty.
                ItemInfo_New item(Sword, 0);
                for (int socket = 0; const SocketStone& stone : {first, second, third})
                    stone.PutInto(item._ui32DetailThree, socket++);
                // Zero is the one value that both readings share: no stones, and slots that are
                // closed. Any other triple must not pass as emblems.
                const bool isEmpty = item._ui32DetailThree == 0;
                ASSERT_EQ(item.IsValidEmblemData(), isEmpty) << std::hex << item._ui32DetailThree;
            }

    List<uint32_t> slots{0}; // closed, open, or engraved
    for (int shape = 1; shape <= Limits::EmblemShapes; ++shape) {
        slots.Add(static_cast<uint32_t>(ItemDetail::EmblemShape.Of(shape)));
        // An engraved slot has a shape, a rank and an option, which all count from 1. The line
        // above adds the open slot, which has the shape alone.
        for (int rank = 1; rank <= Limits::BestEmblem; ++rank)
            for (int option = 1; option <= Options; ++option)
                slots.Add(static_cast<uint32_t>(ItemDetail::EmblemShape.Of(shape) | ItemDetail::EmblemRank.Of(rank) |
                                                ItemDetail::EmblemOption.Of(option)));
    }
    for (const uint32_t low : slots)
        for (const uint32_t high : slots) {
            // One field holds two slots. The second lies BitsOfEmblem higher than the first, and
            // the shift is done before the two are joined.
            const uint32_t both = low | high << ItemDetail::BitsOfEmblem;
            ItemInfo_New inFirst(Sword, 0), inLast(Sword, 0);
            // The same bits are tried in both fields, so the slots 0 and 1 are checked as well as
            // 2 and 3.
            inFirst.dwDetail = inLast._ui32DetailThree = both;
            ASSERT_TRUE(inFirst.IsValidEmblemData() && inLast.IsValidEmblemData()) << std::hex << both;
        }
}

// The setting is the one in which MovesFromTheSecondItemToTheFirst gets its request: a target, a
// source and enough material. The change of the page is what must prevent it here.
TEST_F(EmblemWindowTest, LeavingSendsNothing) {
    OwnWith(CLOSE);
    OwnWith(GUARDIAN);
    OwnSome(MovingStone, 50);
    Open(Page::Succession);
    const auto page = window->GetSuccessionCon();
    for (int place : {0, 1}) Cell(place).ClickListItem();
    page->ClickSuccession();
    // The move has begun but its request isn't out yet. The tab has to be changed within this
    // time, or the test would prove nothing.
    App::RunFrame(1);
    window->OnMainTabClick(Page::Engraving);
    Pass(3, 0.1);
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(EmblemWindowTest, SlotIsPressedWhereItIsSeen) {
    const Item item = OwnWith(FIGHTING_SPIRIT);
    // OwnWith has opened the first slot. Zero closes it again, together with the second one, which
    // lies in the same field.
    item->_ItemInfo_New.dwDetail = 0;
    // Only the third slot is open.
    item->_ItemInfo_New._ui32DetailThree = ItemDetail::EmblemShape.Of(ToInt(MARTIAL_ARTS));
    ASSERT_EQ(item->_ItemInfo_New.GetEmblemShape(2), MARTIAL_ARTS);
    const auto page = OpenEngraving();
    Requests::EndAll(RequestEnd::Answered);
    Cell(0).ClickListItem();
    App::RunFrames(2);
    // This is a press at a point of the screen and not a call of OnClickSlot. So it also proves
    // that the icon takes presses where it is drawn and that nothing lies above it.
    Input::Tap(MiddleOf(page->itemCon->emblemIcons[2]->Object()));
    App::RunFrames(2);
    EXPECT_TRUE(page->EmblemSlotEquipCon->ActiveSelf());
    // The mark is hung below the icon of the pressed slot, so its parent tells which slot was
    // chosen.
    EXPECT_EQ(window->Eff_CenterSelect->Parent(), Ref<SceneObject>(&page->itemCon->emblemIcons[2]->Object()));
    page->OnClickSlot(0); // this slot is closed
    EXPECT_TRUE(page->EmblemSlotChangeCon->ActiveSelf()) << "where it may open";
}

// The list uses its rows again for other items when it moves. The frame hangs below a row but
// belongs to the chosen item, so it has to vanish and return with that item.
TEST_F(EmblemWindowTest, FrameStaysWithItsItem) {
    for (int i = 0; i < 60; ++i) OwnWith(FIGHTING_SPIRIT);
    Game().inventoryCnt = 60;
    const auto page = OpenEngraving();
    const Ref<ListItem> row = window->infinitScroll->list_ListItem[0];
    page->ClickListItem(row);
    ASSERT_EQ(window->Eff_ListItemSelect->Parent(), Ref<SceneObject>(&row->Object()));
    // The row shows item 40 now while item 0 is still the chosen one. The frame is hidden, and the
    // choice must outlast this, or the frame couldn't return below.
    window->SetListItem(40, row, true, 0); // as when the list has moved
    EXPECT_FALSE(window->Eff_ListItemSelect->ActiveSelf());
    window->SetListItem(0, row, true, 0);
    EXPECT_TRUE(window->Eff_ListItemSelect->ActiveSelf());
}

TEST_F(EmblemWindowTest, HatsAreListedWithoutPotions) {
    Own(Potion); // in the table potions have the same place as hats
    const Item hat = Own(Hat);
    constexpr int hats = 8; // the tab of hats, after those of weapons
    OpenEngraving()->OnClickSubtab(hats);
    // The hat has to be in the first cell although the potion came into the bag before it.
    EXPECT_EQ(Cell(0).liveData, hat);
}

// One press starts a series of tries. A refusal must end it and take away the lock, or the player
// could no longer use the page.
TEST_F(EmblemWindowTest, RepeatingEndsWithARefusal) {
    const Item item = OwnWith(FIGHTING_SPIRIT);
    const auto page = OpenEngraving();
    Cell(0).ClickListItem();
    OwnSome(SlotMaterial, 50);
    // The material came after the item was chosen, so the page has to look at the bag again before
    // the series begins.
    page->RefreshUI();
    page->OnClickAutoChangeButton();
    App::RunFrames(2);
    // The first number is the row of a shape and the second how many slots should get it. Four is
    // as many as can be wished for.
    page->confirmSlotChange->OnClickCheckBox(0, 4);
    page->confirmSlotChange->OnClickSaveButton();
    App::RunFrames(2);
    ASSERT_EQ(Sent<CP_EMBLEM_SLOT_OPEN>().i64ItemUnique, item->unique);
    EXPECT_TRUE(page->Obj_AutoLock->ActiveSelf());
    Requests::EndAll(RequestEnd::Refused);
    Pass(3, 0.1);
    EXPECT_FALSE(page->Obj_AutoLock->ActiveSelf());
}

TEST_F(EmblemWindowTest, ADoublePressPaysForOneDraw) {
    OwnWith(FIGHTING_SPIRIT);
    OwnSome(SlotMaterial, 50);
    const auto page = OpenEngraving();
    Requests::EndAll(RequestEnd::Answered); // the list of emblems has come, so nothing covers the window
    Cell(0).ClickListItem();
    manager->SetConfirmSkip("skipChangeConfirm", true); // he doesn't want to be asked
    App::RunFrames(2);
    Sent().Clear();
    // The answer comes between the two presses. So it isn't enough to ignore presses while a
    // request is open: the second press must be dropped for another reason.
    ASSERT_TRUE(TapTwice(page->Object().FindBelow("Button_Change"), [] { Requests::EndAll(RequestEnd::Answered); }));
    EXPECT_EQ(SentAmongOthers<CP_EMBLEM_SLOT_OPEN>().Count(), 1) << "though the server has answered by then";
}

// Emblems are joined in pairs. Of the four 101 all are used, of the three 102 two, and of the two
// 202 both. The lower rank comes first, and within rank 2 the kind of which there are fewer stands
// first here.
TEST_F(EmblemWindowTest, JoinsTheLeastFirst) {
    Game().Dic_EmblemData.Set(Emblem(1, 2), 3);
    Game().Dic_EmblemData.Set(Emblem(2, 2), 2);
    Game().Dic_EmblemData.Set(Emblem(1, 1), 4);
    Game().Dic_EmblemData.Set(Emblem(1, 6), 8); // emblems of the best rank can't be joined
    Open(Page::Synthesis);
    // There is plenty of money, so its lack can't be what keeps a pair out.
    Game().money = 1'000'000;
    const auto page = window->Object().GetComponentInChildren<Control_Emblem_Synthesis>(true);
    page->AutoAddSynthesis();
    page->OnClickSynthesis();
    const auto asked = Sent<CP_EMBLEM_COMBINE>();
    // Eight places are used. The ninth is compared too, since its zero proves that the single 102
    // that is left and the emblems 106 were not added.
    const std::vector<int> kinds(asked.i32EmblemCombineIndex.begin(), asked.i32EmblemCombineIndex.begin() + 9);
    EXPECT_EQ(kinds, (std::vector<int>{Emblem(1, 1), Emblem(1, 1), Emblem(1, 1), Emblem(1, 1), Emblem(2, 2),
                                       Emblem(2, 2), Emblem(1, 2), Emblem(1, 2), 0}));
}

TEST_F(EmblemWindowTest, WhatATryCostsFollowsTheBag) {
    const Item item = OwnWith(CLOSE);
    Open(Page::Engraving);
    const auto dialog = window->Object().GetComponentInChildren<UICon_Confirm_EmblemSlotChange>(true);
    dialog->Open({}, item);
    // The text names how many pieces of the material the player has, so it must begin with none.
    EXPECT_NE(dialog->Text_Cost->GetText().find("보유 0개"), std::string::npos);
    OwnSome(SlotMaterial, 50); // as when the character goes on hunting
    // The dialog stays open, and this news is what it has to follow. It isn't opened again before
    // the text is read.
    News::Tell(Refresh::Items);
    EXPECT_NE(dialog->Text_Cost->GetText().find("보유 50개"), std::string::npos);
}

// The wishes of all rows together may reach four. 3 + 2 is refused and leaves the second row at 0,
// while 3 + 1 is taken.
TEST_F(EmblemWindowTest, WantsNoMoreSlotsThanThereAre) {
    Open(Page::Engraving);
    const auto dialog = window->Object().GetComponentInChildren<UICon_Confirm_EmblemSlotChange>(true);
    dialog->Open({}, nullptr);
    dialog->OnClickCheckBox(0, 3);
    dialog->OnClickCheckBox(1, 2); // one too many
    EXPECT_EQ(dialog->selected[1], 0);
    dialog->OnClickCheckBox(1, 1);
    EXPECT_EQ(dialog->selected[1], 1);
    // Another number in the same row replaces the old one and isn't added to it, so the sum is now
    // 2 + 1 = 3.
    dialog->OnClickCheckBox(0, 2); // instead of three
    EXPECT_EQ(dialog->selected[0], 2);
    // The number that is chosen already is taken back by a second press.
    dialog->OnClickCheckBox(0, 2);
    EXPECT_EQ(dialog->selected[0], 0);

    dialog->OnClickSaveButton();
    // Opening the dialog anew has to start without wishes, even after the last ones were saved.
    dialog->Open({}, nullptr);
    EXPECT_EQ(dialog->selected[1], 0);
}
