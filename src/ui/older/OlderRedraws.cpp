/*
 * Keeps the rules for changing a waiting thing: how entries are merged, how many changes and how
 * much time are left, and what the next change costs. iDrawCount ties these together, since it
 * both uses up the limit and selects the price. The functions hold no state of their own; the
 * caller passes its entries in.
 */
#include "ui/older/OlderRedraws.h"

#include "engine/Numbers.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemRedraw.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/Shortage.h"

void OlderRedraws::Take(Entries& entries, const STRUCT_REDRAWINFO& entry) {
    if (entry.iIndex == 0) return; // the rest of the page is empty
    // A known entry keeps its place in the list and its old iTimestamp.
    if (STRUCT_REDRAWINFO* known = entries.Find(entry.iIndex)) {
        known->iItemIndex = entry.iItemIndex;
        known->iDrawCount = entry.iDrawCount;
    } else
        entries.Add(entry.iIndex, entry);
}
const STRUCT_REDRAWINFO* OlderRedraws::At(const Entries& entries, int place) {
    // Walks the dictionary in its order and counts down: place 2 passes two entries and returns
    // the third.
    for (const auto& [index, entry] : entries)
        if (place-- == 0) return &entry;
    return nullptr;
}
void OlderRedraws::Buy(ConfirmType kind, const Entries& entries, int index) {
    const STRUCT_REDRAWINFO* entry = entries.Find(index);
    const int price = entry ? PriceOf(kind, *entry).value_or(0) : 0;
    // The number of the entry is captured, not the pointer, because the entries may have been
    // cleared before the player answers.
    Dialogs::Pay(price, enum_CostType::Gold,
                 [kind, index] { Game().networkMain->SendRedraw(RedrawAnswer::Change, ToInt(kind), index); });
}
std::optional<int> OlderRedraws::Change(Entries& entries, int index, int thing) {
    STRUCT_REDRAWINFO* entry = entries.Find(index);
    if (!entry) return std::nullopt;
    entry->iItemIndex = thing;
    // Counted here, so that the price and the changes left are right without asking for the list
    // again.
    ++entry->iDrawCount;
    return entries.Keys().IndexOf(index);
}

int64_t OlderRedraws::SecondsLeft(const STRUCT_REDRAWINFO& entry) {
    return int64_t{entry.iTimestamp} - Game().GetTImestampNowRealTime();
}
int OlderRedraws::ChangesLeft(const STRUCT_REDRAWINFO& entry) {
    // Never negative, even if the server reports more changes than the limit allows.
    return std::max(Limits::Redraws - entry.iDrawCount, 0);
}
std::optional<int> OlderRedraws::PriceOf(ConfirmType kind, const STRUCT_REDRAWINFO& entry) {
    const _TextData_ItemRedraw& row =
        TextDataHolder::GetTextData_ItemRedraw().GetTextDataItemRedraw(ToInt(kind), entry.iItemIndex);
    const List<int>& prices = row.iRedraw_ChangeCost;
    // The changes made so far are the index: after none, prices[0] must exist, after two,
    // prices[2]. A missing or negative price means that no change can be bought, and so does a
    // fixed row.
    const bool hasPrice = ChangesLeft(entry) > 0 && prices.Has(entry.iDrawCount) && prices[entry.iDrawCount] >= 0;
    return hasPrice && !row.IsFixed() ? std::optional(row.PriceAfter(entry.iDrawCount)) : std::nullopt;
}
std::string OlderRedraws::DaysText(const STRUCT_REDRAWINFO& entry) {
    // Used-up changes are told before the time, since the days left no longer matter then.
    if (ChangesLeft(entry) == 0) return Words("UI.REDRAW.NOT_CHANGE");
    const int64_t left = SecondsLeft(entry);
    if (left < 0) return Words("UI.REDRAW_REMAIN_TIME.OVER");
    return TimeLeftText(left, TimeForm::DaysLeft);
}
std::string OlderRedraws::WhyNoChange(ConfirmType kind, const STRUCT_REDRAWINFO& entry) {
    // The order decides which reason the player reads: no further change, then no time, and a lack
    // of rubies only if nothing else stands in the way. Rubies equal to the price are enough.
    const std::optional<int> price = PriceOf(kind, entry);
    if (!price) return Words("UI.Redraw.RemainCountOver");
    if (SecondsLeft(entry) <= 0) return Words("UI.Redraw.NotEnoughTimeForRedraw");
    return Game().rubies < *price ? ShortageText(enum_CostType::Gold, *price, "SYSTEM.ERROR.RUBY_COST") : "";
}
