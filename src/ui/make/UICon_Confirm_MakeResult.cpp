/*
 * Lists how the tries of an order ended, with one row for each kind of ending that occurred, from
 * great success to failure. Result fills the rows before it opens the window; UpdateUI gets the
 * items and pieces from the recipe and its terms, and MoreAbout adds a note on quality or needed
 * level. Closing tells the making window to refresh, because the materials are used up.
 */
#include "ui/make/UICon_Confirm_MakeResult.h"

#include "engine/ClassInfo.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/RowPool.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"
#include "ui/make/ListItem_MakeItem.h"
#include "ui/make/Recipes.h"
#include "ui/make/UICon_Make.h"

#include <map>

COMPONENT(UICon_Confirm_MakeResult, UICon, FIELDS(List_MakeItem_Result), ACTIONS(Close))

void UICon_Confirm_MakeResult::Result(int makeindex, int successcnt, int failcnt, int perpectCount) {
    UpdateUI(makeindex, successcnt, failcnt, perpectCount);
    Open();
}
void UICon_Confirm_MakeResult::OpenSound() {
    // Stays silent while there is no game to play the sound.
    if (GameMain::Instance) Game().SoundEffect("Sound_UI_Open");
}

// The qualities of items that have just come into the bag, such as "품질 중", or "품질 상 1개 · 중 2개". Empty if
// the items have no quality.
static std::string NewQualities(int item, int count) {
    std::map<int, int> made; // how many of each quality, the best first
    // The result tells only numbers, not which pieces were made. So the latest arrivals of this
    // item are taken for them, which means they must be in the bag before the rows are filled.
    for (const auto& piece : Game().LastArrived(item, count))
        if (piece->_iQuelity != 0) ++made[piece->_iQuelity];
    std::string text;
    // The map runs from the lowest number up, and a lower number is a better quality. The number
    // of pieces is written only if there are several qualities to tell apart.
    for (const auto& [quality, number] : made) {
        text += (text.empty() ? " " : BetweenFacts) + ItemLiveData_New::GetQulityStr(quality);
        if (made.size() > 1) text += " " + PiecesText(number);
    }
    return text.empty() ? "" : Words("UI.MAKE.QUALITY") + text;
}

namespace {
// A failure also names the usual item, to show what was tried. IsMade is false for it, so that no
// note speaks of an item the player didn't get.
struct MakeOutcome {
    int Count, Item, Pieces; // how many tries ended so, and what each has given
    const char* Name;
    enum_TextColor Color;
    bool IsMade = true;
};
} // namespace

// Pieces are counted over all tries: 3 successes with 2 pieces each look at the last 6 arrivals.
static std::string MoreAbout(const MakeOutcome& outcome, int usual) {
    if (!outcome.IsMade) return "";
    // A great success has given a better item than usual. Its quality may be low, and so isn't mentioned.
    std::string more =
        outcome.Item != usual ? Words("UI.MAKE.BETTER") : NewQualities(outcome.Item, outcome.Count * outcome.Pieces);
    // Equipment that the player can't wear yet gets its level in the colour for unusable items.
    // The separator is needed only if a note already stands before it.
    const auto* made = TextDataHolder::GetTextData_ItemInfo().Find(outcome.Item);
    if (made && made->IsEquipment() && made->IsAboveOwnLevel())
        more +=
            (more.empty() ? "" : BetweenFacts) +
            TextColours::RichTextColor(enum_TextColor::CanNotUseItem, Words("UI.ITEM.DETAIL.DATA.16") + " " +
                                                                          NeededLevelText(made->iItem_UseLimitLevel));
    return more;
}

void UICon_Confirm_MakeResult::UpdateUI(int index, int successcnt, int failcnt, int perpectcnt) {
    const auto* recipe = Recipes::Find(index);
    // An unknown recipe clears the rows, so that none of an earlier result remain.
    if (!recipe) return ShowRows(List_MakeItem_Result, 0, [](int, ListItem_MakeResult&) {});
    const int usual = recipe->iMakeItem_SuccessIndex;
    const MakingTerms terms = recipe->Terms();
    // The order here is the order of the rows. Great successes have their own item and number of
    // pieces, while the other two share the usual ones.
    List<MakeOutcome> outcomes{
        {perpectcnt, recipe->iMakeItem_GreatSuccessIndex, terms.GreatPieces, "UI.Confirm.MakeResult.Great",
         enum_TextColor::HyperLink_Blue},
        {successcnt, usual, terms.Pieces, "UI.Confirm.MakeResult.Success", enum_TextColor::Green},
        {failcnt, usual, terms.Pieces, "UI.Confirm.MakeResult.Fail", enum_TextColor::Red, false}};
    // Endings that didn't occur get no row: 0 great successes, 4 successes and 1 failure leave two
    // rows, a green one and a red one.
    outcomes.RemoveAll([](const MakeOutcome& outcome) { return outcome.Count <= 0; });
    ShowRows(List_MakeItem_Result, outcomes.Count(), [&](int i, ListItem_MakeResult& row) {
        const MakeOutcome& outcome = outcomes[i];
        row.ItemIcon->SetItemIcon(outcome.Item, recipe->bMakeItem_SuccessRoundType);
        row.ItemIcon->_ItemMarks->HideWearMarks();
        row.Text_Name->SetText(Recipes::NameOf(*recipe, outcome.Item, outcome.Pieces));
        row.Text_More->SetText(MoreAbout(outcome, usual));
        row.Text_Result->SetText(Words(outcome.Name));
        row.Text_Count->SetText(TimesOver(outcome.Count, " x "));
        TextColours::SetTextColor(outcome.Color, row.Text_Result);
        TextColours::SetTextColor(outcome.Color, row.Text_Count);
    });
}

void UICon_Confirm_MakeResult::Close() {
    // The result can also be shown when the making window isn't there, so it is looked for and may
    // be null.
    if (const auto window = UIManager::instance->Find<UICon_Make>(enum_UICon::UICon_Make)) window->MaterialsUsed();
    UICon::Close();
}
