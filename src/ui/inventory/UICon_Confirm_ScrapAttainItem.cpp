/*
 * Looks up what taking an item apart yields and writes a line with name, count and chance for each
 * result. The window opens only if there is a yield. ShowYield first gathers the finished lines
 * and then fills the rows of the window with them.
 */
#include "ui/inventory/UICon_Confirm_ScrapAttainItem.h"

#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/ScrapYield.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "ui/framework/Launch.h"
#include "ui/framework/RowPool.h"

COMPONENT(UICon_Confirm_ScrapAttainItem, UICon, FIELDS(obstainList), ACTIONS(Close))

void ItemDialogs::Confirm_ScrapAttainItem(const _TextData_ItemInfo_New& item) {
    // The function holds a reference to the item's row, not a copy, so the row must still exist
    // when it runs.
    Launch<UICon_Confirm_ScrapAttainItem>(enum_UICon::UICon_Confirm_ScrapAttainItem,
                                          [&item](UICon_Confirm_ScrapAttainItem& window) { window.Open(item); });
}

void UICon_Confirm_ScrapAttainItem::Open(const _TextData_ItemInfo_New& item) {
    const List<ScrapYield> yields = TextDataHolder::GetTextData_ItemDisassembleInfo().YieldOf(item);
    if (yields.Empty()) return;
    Open();
    // Skill books are the only consumables that can be taken apart.
    const bool isBook = item.iItem_EquipType == ToInt(enum_Item_EquipType::Consumable);
    ShowYield(yields, isBook);
}

// The item's name in the colour of its rank, and whether the player gets it for certain.
static std::string NameOfYield(const _TextData_ItemInfo_New& item, int chance) {
    return TextColours::InColourOfRank(item.iItem_ItemRank, item.GetName()) +
           Words(chance == ScrapYield::Surely ? "UI.ITEM.SCRAP.RESULT.BASIC_REWARD"
                                              : "UI.ITEM.SCRAP.RESULT.EXTRA_REWARD");
}

void UICon_Confirm_ScrapAttainItem::ShowYield(const List<ScrapYield>& yields, bool isBook) {
    struct Line {
        std::string Name, Count;
        int Chance;
    };
    // Gathered before any row is touched: results without a table row are skipped, so the number
    // of lines is known only after the loop.
    List<Line> lines;
    for (const auto& [item, count, chance] : yields) {
        const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
        // Tested before the table row, because a book's training is an amount of experience and
        // needs no row. For other items the same number is treated like any other result.
        if (isBook && item == ScrapYield::Training)
            lines.Add({Words("UI.ITEMSCRAP.SKILLEXP"), ExpText(count), chance});
        else if (row)
            lines.Add({isBook ? row->GetName() : NameOfYield(*row, chance), PiecesText(count), chance});
    }
    ShowRows(obstainList, lines.Count(), [&](int i, SceneObject& line) {
        enum { Name, Count, Chance };
        // The labels are told apart only by their order within the row, which must be name, count,
        // chance as in the enum above.
        const List<Ref<Text>> labels = line.GetComponentsInChildren<Text>(true);
        labels[Name]->SetText(lines[i].Name);
        labels[Count]->SetText(lines[i].Count);
        // Surely stands for certainty, so a chance of a quarter of it gives 0.25. The factor 1.0
        // is needed because whole numbers would divide to 0 for every smaller chance.
        labels[Chance]->SetText(ChanceText(1.0 * lines[i].Chance / ScrapYield::Surely, {.Most = 4, .All = true}));
    });
}

void UICon_Confirm_ScrapAttainItem::Close() {
    // Goes back to the top, so that the next item's lines are read from the first one.
    if (const auto scroll = Object().GetComponentInChildren<ScrollView>(true)) scroll->SetVerticalPosition(1);
    UICon::Close();
}
