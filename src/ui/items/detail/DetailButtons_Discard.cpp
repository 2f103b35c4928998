// The buttons that delete an item and take it apart. If it is a stack, the player first says how many. The request is
// sent after one more question, for that item and at most that number.
#include "engine/TextTools.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/ScrapYield.h"
#include "protocol/enums/BagActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/ItemQuantities.h"
#include "ui/inventory/UICon_Confirm_ItemQtx.h"
#include "ui/items/detail/DetailButtons.h"
#include "ui/items/detail/ItemDetailCon_Base.h"

namespace {
using Item = std::shared_ptr<ItemLiveData_New>;

// All that sets deleting apart from taking apart; the dialogs and their order are the same for
// both. It is copied into functions that run later, so its texts have to be literals, and Send is
// a plain function that can't capture anything.
struct Discarding {
    const char* Name;       // the keys of the dialogs' texts begin with it
    const char* CountTitle; // the key of the title where he says how many
    bool ShowsYield;        // it gives something, and the question tells what: in words or by a button, see QuestionOf
    void (*Send)(const ItemLiveData_New& item, int count);
};

// What the player certainly gets for that many.
std::string YieldOf(const _TextData_ItemInfo_New& row, int count) {
    List<std::string> all;
    for (const ScrapYield& yield : TextDataHolder::GetTextData_ItemDisassembleInfo().YieldOf(row)) {
        const auto* given = TextDataHolder::GetTextData_ItemInfo().Find(yield.Item);
        // Leaves out what comes only by chance, and items without a table row. Training is let
        // through without a row and is written as experience.
        if (yield.Chance != ScrapYield::Surely || (!given && yield.Item != ScrapYield::Training)) continue;
        // Widened before it is multiplied, since the product may not fit an int: 50000 pieces that
        // give 50000 each make 2500000000.
        const int64_t sum = int64_t{yield.Count} * count;
        all.Add(given ? PiecesText(given->NameInText(), sum) : Words("UI.ITEMSCRAP.SKILLEXP") + " " + ExpText(sum));
    }
    return ListText(all);
}

// If the player has counted how many, the question itself says what he gets. For a single thing, a button shows it.
std::string QuestionOf(const Discarding& how, const ItemLiveData_New& item, int count, bool wasCounted) {
    // For deleting, this key becomes "UI.UICon.Item.Detail.Delete.Message".
    const std::string key = how.Name, question = Words(key + ".Message");
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item.index);
    if (!how.ShowsYield || !wasCounted || !row) return question;
    const std::string yield = YieldOf(*row, count);
    // With nothing certain to list, the sentence about the yield would have a gap.
    if (yield.empty()) return question;
    return GameMain::GetTranslationFile(key + ".Yield", List<std::string>{"<COUNT>", "<ITEMS>"},
                                        {PiecesInText(count), yield}) +
           "\n" + question;
}
void AskLast(const Discarding& how, const Item& item, int count, bool wasCounted) {
    const std::string key = how.Name;
    auto answer = [how, unique = item->unique, count](bool confirmed) {
        const Item asked = Game().inventoryItems_New.Get(unique);
        // The stack may shrink or vanish while the question is open, so it is looked up again by
        // its unique number. If he agreed to 10 and 7 are left, 7 are sent; if it has left the
        // bag, nothing is.
        if (confirmed && asked) how.Send(*asked, std::min(count, asked->qtx));
    };
    const ItemQuestion asked{.Item = item,
                             .Count = count,
                             .Title = Words(key + ".Item"),
                             .Text = QuestionOf(how, *item, count, wasCounted),
                             .No = Words("UI.UICon.Item.Detail.Cancel"),
                             .Yes = Words(key),
                             .Destroys = true};
    // The same condition as in QuestionOf, turned round: the scrap dialog is used just when the
    // text doesn't mention the yield.
    if (how.ShowsYield && !wasCounted)
        UIManager::instance->Confirm_Win_Scrap(answer, asked);
    else
        UIManager::instance->Confirm_Win_ItemCheck(answer, asked);
}

void AskAndDiscard(const Discarding& how, const Item& item) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item->index);
    if (!row) return;
    // He is asked for a number only if the item can be stacked and there are at least two.
    // Otherwise the question is about all there is, and false says that nobody has counted.
    if (row->iItem_OverlapMaxCnt < 2 || item->qtx < 2) return AskLast(how, item, item->qtx, false);
    auto answer = [how](uint64_t unique, int count) {
        UIManager::instance->UIClose(enum_UICon::UICon_Confirm_ItemQtx);
        const Item asked = Game().inventoryItems_New.Get(unique);
        // A count of 0 ends it without a question. The number is limited here so that the question
        // and its yield are right, and once more in AskLast, as the stack can shrink during either
        // dialog.
        if (asked && count > 0) AskLast(how, asked, std::min(count, asked->qtx), true);
    };
    // Captures copies, including that of the struct behind the reference, because the dialog may
    // open after this function has returned.
    Launch<UICon_Confirm_ItemQtx>(enum_UICon::UICon_Confirm_ItemQtx, [=](UICon_Confirm_ItemQtx& dialog) {
        // The item may have left the bag before the dialog is ready; then it doesn't open.
        if (!Game().inventoryItems_New.Contains(item->unique)) return;
        dialog.Open(std::make_shared<StrageClass_SingleDeleteFromInven>(item->unique, answer), item,
                    {.Title = Words(how.CountTitle),
                     .StartValue = CountOffered(*item),
                     .ShowsYield = how.ShowsYield,
                     .Destroys = true});
    });
}

// An item that a window is using hides this button, while one that can't be deleted only disables
// it.
class DetailButton_DeleteItem_Inven : public DetailButton_Base {
public:
    using DetailButton_Base::DetailButton_Base;
    void Click() override {
        if (!MayClick(true)) return;
        static constexpr Discarding how{"UI.UICon.Item.Detail.Delete", "UI.UICon.Item.Detail.Delete", false,
                                        [](const ItemLiveData_New& gone, int count) {
                                            Game().networkMain->SendItemDelete(ItemPlace::Bag, gone.index, gone.unique,
                                                                               count);
                                        }};
        // Judge has found the item in the bag during MayClick, so Owned() isn't null.
        AskAndDiscard(how, Owned());
    }
    std::string GetBtnName() override {
        const bool isEquipment = Row() && Row()->IsEquipment();
        return Words(isEquipment ? "UI.UICon.Item.Detail.Delete.Equip" : "UI.UICon.Item.Detail.Delete");
    }
    std::string GetBtnSpriteName() override { return "UI_Btn3"; }
    State Judge(bool tells) override {
        const Item item = Carried();
        // Asked without a message, since a hidden button has nothing to explain.
        if (!item || IsItemHeldByWindow()) return Hidden;
        // First the rule for this kind of item, by its index; then CheckCanDelete judges this very
        // item.
        if (!Items().IsCanDeleteItem(item->index)) {
            if (tells) ToastWords("UI.UICon.Item.Detail.Delete.Impossible");
            return Refused;
        }
        return ItemLiveData_New::CheckCanDelete(item, tells) ? Usable : Refused;
    }
};

class DetailButton_ScrapingItem : public NamedDetailButton {
public:
    explicit DetailButton_ScrapingItem(const Ref<ItemDetailCon_Base>& panel)
        : NamedDetailButton(panel, "UI.UICon.Item.Detail.Decompose", "UI_Btn3") {}
    void Click() override {
        if (!MayClick(true)) return;
        static constexpr Discarding how{
            "UI.UICon.Item.Detail.Decompose", "UI.UICon.Item.Detail.Scrap", true,
            [](const ItemLiveData_New& gone, int count) {
                // The request takes lists, so the one item and its count go as lists of length 1.
                Game().networkMain->SendItemScrapBundle({&gone.unique, 1}, {&count, 1}, ScrapBy::Player);
            }};
        AskAndDiscard(how, Owned());
    }
    State Judge(bool tells) override {
        const Item item = Carried();
        if (!item) return Hidden;
        // Here a window that uses the item disables the button instead of hiding it. That test
        // comes first, and if it fails CheckCanScrap isn't asked, so the player doesn't get two
        // messages for one press.
        return !IsItemHeldByWindow(tells) && ItemLiveData_New::CheckCanScrap(item, tells) ? Usable : Refused;
    }
};
} // namespace

MadeDetailButton MakeDiscardButton(enum_DetailButton kind, const Ref<ItemDetailCon_Base>& panel) {
    if (kind == enum_DetailButton::DetailButton_DeleteItem)
        return std::make_unique<DetailButton_DeleteItem_Inven>(panel);
    if (kind == enum_DetailButton::DetailButton_ScrapingItem) return std::make_unique<DetailButton_ScrapingItem>(panel);
    return nullptr;
}
