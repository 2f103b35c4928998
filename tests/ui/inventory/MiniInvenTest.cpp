/*
 * Checks the window that offers items of the bag for some purpose and hands the chosen one to a
 * callback. The fixture opens the window once, and the tests then start it anew through its
 * Open_For_ methods, which decide the rows. Rows() turns what is visible into a list of kinds, and
 * the callbacks put the number of the received item into a shared field. That way a test can
 * compare both what was offered and which of several equal items was given.
 */
#include "ui/items/ItemsFixture.h"

#include "tables/books/TextData_SuJibInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/inventory/ListItem_MiniInven.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/ItemIcon_New.h"

namespace {
using Kind = enum_UICon;
using Item = std::shared_ptr<ItemLiveData_New>;

constexpr int Hat = 1131, Potion = 2001, Hide = 3001, Tusk = 3002;
constexpr int Stone = 3901, LoweringStone = 3907, OptionStone = 3921, LockingStone = 3922;

class MiniInvenTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        manager->UIOpen(Kind::UICon_MiniInven);
        // The window needs some frames before it can be looked up. If it still isn't found, the
        // assertion ends the set-up and the test body doesn't run with a null pointer.
        App::RunFrames(4);
        picker = manager->Find<UICon_MiniInven>(Kind::UICon_MiniInven);
        ASSERT_TRUE(picker);
    }
    // What the rows show: kinds, those that are missing below 0.
    List<int> Rows() const {
        List<int> rows;
        // The rows of a closed window may still hold old contents, so it counts as showing
        // nothing. An empty list in the cases below therefore stands for a closed window.
        if (!picker->Object().ActiveInHierarchy()) return rows;
        for (const Ref<ListItem>& each : picker->_infinitScroll->list_ListItem) {
            const auto row = each.As<ListItem_MiniInven>();
            if (row->Object().ActiveSelf())
                rows.Add(row->_Image_Blur->Object().ActiveSelf() ? -row->DataKey : row->DataKey);
        }
        return rows;
    }

    Ref<UICon_MiniInven> picker;
    // The window has two kinds of callback, one that gets the item and one that gets its number
    // and returns a result. Both write to the same field, so tests read the outcome in one place.
    Delegate_Confirm_MiniInven takeItem = [this](const Item& item) { taken = item->unique; };
    Delegate_Confirm_MiniInven_Unique take = [this](uint64_t unique) {
        taken = unique;
        return true;
    };
    uint64_t taken = 0;
};
} // namespace

TEST_F(MiniInvenTest, AnswersWithTheChosenOne) {
    const Item tusks = Own(Tusk), hides = Own(Hide);
    picker->Open_For_Index({Tusk, Potion, Hide}, takeItem, true, false);
    // Owned kinds come first and missing ones last, whatever the order of the request. Row 2 is
    // therefore the missing potion, which can't be chosen, and row 1 is the tusk.
    EXPECT_EQ(Rows(), (List<int>{Hide, Tusk, -Potion}));
    picker->ClickSelectItem();
    picker->_infinitScroll->list_ListItem[2]->ClickListItem();
    EXPECT_EQ(picker->SeletedId, 0u);
    picker->_infinitScroll->list_ListItem[1]->ClickListItem();
    picker->ClickSelectItem();
    EXPECT_EQ(taken, tusks->unique);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_MiniInven));

    // A single one is chosen by itself; once it is gone nobody is answered.
    picker->Open_For_Unique({hides->unique, hides->unique}, takeItem);
    // The same number given twice still counts as one item, so it is chosen without a tap.
    EXPECT_EQ(picker->SeletedId, hides->unique);
    Game().inventoryItems_New.Remove(hides->unique);
    picker->ClickSelectItem();
    // The hide was removed before the press, so no callback ran and the field still holds the tusk
    // from before.
    EXPECT_EQ(taken, tusks->unique);
    picker->Open_For_DetailType({Row(Potion).iItem_DetailType}, takeItem);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_MiniInven));
}

TEST_F(MiniInvenTest, OffersTheMaterialsOfEachWindow) {
    for (int kind : {Hide, Stone, LoweringStone, OptionStone}) Own(kind, 0, 2);
    // Five hats differ in one respect each, so that the first is the only one fit for the
    // collection: the others are worn, locked, bound or at 2 instead of the 3 that the entry asks
    // for.
    const Item hat = Own(Hat, 3), worn = Own(Hat, 3), locked = Own(Hat, 3), bound = Own(Hat, 3), lower = Own(Hat, 2);
    Wear(worn, static_cast<ItemEquipPos_New>(Row(Hat).iItem_EquipLoc));
    locked->itemLock = ItemLock::Lock;
    bound->boundType = true;
    _TextData_SuJibInfo_Item place;
    place.List_iSuJibItem_ItemIndex = {Hat, Hide};
    place.List_iSuJibItem_Var = {3, 3};
    auto& places = TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item;
    places.Set(9999, &place);

    // The cases run one after another on the same window, so an empty list also means that it
    // closed what the case before had opened. A minus marks a pale row, which isn't always a
    // missing item: the bag has two lowering stones, yet with several items at once they are pale.
    const struct {
        const char* What;
        std::function<void()> Open;
        List<int> Rows;
    } cases[] = {
        {"collection", [&] { picker->Open_For_SuJibInfo(0, 9999, takeItem); }, {Hat}},
        {"unknown entry", [&] { picker->Open_For_DogamInfo(-1, takeItem); }, {}},
        {"one item", [&] { picker->Open_For_EnchantMaterial(0, take, 0, true, false); }, {Stone, LoweringStone}},
        {"several", [&] { picker->Open_For_EnchantMaterial(0, take, 0, false, false); }, {Stone, -LoweringStone}},
        {"options", [&] { picker->Open_For_OptionMaterial(-1, take, 0); }, {OptionStone, -LockingStone}},
        {"options of no rank", [&] { picker->Open_For_OptionMaterial(7, take, 0); }, {}},
        {"transcending", [&] { picker->Open_For_TranscendenceItemCon(Hat, 3, false, {hat->unique}, takeItem); }, {Hat}},
        {"nothing to repair it", [&] { picker->Open_For_RepairMaterial(Potion, take, 0); }, {-Potion}},
        {"engraving", [&] { picker->Open_For_SinsungMaterial(1, take, 0); }, {-3101, -3102}},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(each.What);
        each.Open();
        EXPECT_EQ(Rows(), each.Rows);
    }
    // The rows tell only the kind, and there are five hats. Taking the one that is chosen by
    // itself shows by its number that it is the free one.
    picker->Open_For_SuJibInfo(0, 9999, takeItem);
    picker->ClickSelectItem();
    EXPECT_EQ(taken, hat->unique);
    // The table was given the address of a local variable, so the entry must be out again before
    // the test returns.
    places.Remove(9999);
}
