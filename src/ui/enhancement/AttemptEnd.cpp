/*
 * Maps the server's result code to what the panels say and show, and applies the same result to
 * the item. Of reads a fixed table and has a fallback for other codes; Renew changes the item's
 * step, its damage mark or its place in the bag. GroupOf supplies the stone's group that Renew
 * needs, both for the announcement and for the step after a reset.
 */
#include "ui/enhancement/AttemptEnd.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/TextColours.h"
#include "protocol/Items.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Enhancement.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"

AttemptEnd AttemptEnd::Of(int result) {
    using Screen = ResultType;
    using State = State_Type;
    // A field left out keeps its default from the struct: the plain failure has no Title here, so
    // its popup gets UI.UPGRADE.RESULT_FAIL, and the failed repair has neither Text nor Cell. Each
    // Result stands here once, as the search stops at the first match.
    static constexpr AttemptEnd ends[]{
        {.Result = SUCCESS,
         .Text = "UI.Confirm.UpgradeResult.Success",
         .Title = "UI.UPGRADE.RESULT_SUCCESS",
         .StepColour = TextColours::Risen,
         .Played = Screen::success,
         .Cell = State::Success},
        {.Result = ENUM_ALL_ERROR_ENCHANT_FAIL,
         .Text = "UI.ItemUpgradeTry.New.Fail",
         .Played = Screen::Fail,
         .Cell = State::Fail},
        {.Result = ENUM_ALL_ERROR_ENCHANT_DOWN,
         .Text = "UI.ItemUpgradeTry.New.Fail.Down",
         .Title = "UI.UPGRADE.RESULT_DOWN",
         .StepColour = TextColours::Fallen,
         .Played = Screen::Fail,
         .Cell = State::Down1},
        {.Result = ENUM_ALL_ERROR_ENCHANT_RESET,
         .Text = "UI.ItemUpgradeTry.New.Fail.Reset",
         .Title = "UI.UPGRADE.RESULT_RESET",
         .Played = Screen::Fail,
         .Cell = State::Initial},
        {.Result = ENUM_ALL_ERROR_ENCHANT_PROTECT_DESTROY,
         .Text = "UI.ItemUpgradeTry.New.Fail.Reset",
         .Title = "UI.UPGRADE.RESULT_PROTECT",
         .Played = Screen::Protect,
         .Cell = State::Initial},
        {.Result = ENUM_ALL_ERROR_ENCHANT_DAMAGE,
         .Text = "UI.ItemUpgradeTry.New.Fail.Damage",
         .Title = "UI.UPGRADE.RESULT_DAMAGE",
         .Played = Screen::Fail,
         .Cell = State::Damaga,
         .IsLoss = true},
        {.Result = ENUM_ALL_ERROR_ENCHANT_DISTROY,
         .Text = "UI.ItemUpgradeTry.New.Fail.Destroy",
         .Title = "UI.UPGRADE.RESULT_DESTROY",
         .Played = Screen::Destroy,
         .Cell = State::Destory,
         .IsLoss = true},
        {.Result = ENUM_ALL_ERROR_WOUND_ITEM_REPAIR_FAIL, .Played = Screen::Fail},
    };
    const auto* end = std::ranges::find(ends, result, &AttemptEnd::Result);
    if (end != std::end(ends)) return *end;
    // Codes without a row are split at LeastRefusal: lower ones look like a failed attempt, that
    // one and higher ones like a refusal, where nothing was tried. Text and Cell stay empty for
    // both.
    return {.Result = result, .Played = result < SP_ItemEnchant::LeastRefusal ? Screen::Fail : Screen::Error};
}

int AttemptEnd::GroupOf(const std::shared_ptr<ItemLiveData_New>& stone) {
    const auto* row = ItemRowOf(stone);
    return row ? row->iSpecialIndex : EnchantGroup::Usual;
}

// Follows the table from the group to the item's rank to its current step. A gap anywhere on that
// way is logged and counts as a step that isn't told.
static bool IsStepTold(const ItemLiveData_New& target, int group) {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(target.index);
    const auto* ranks = TextDataHolder::GetTextData_ItemEnchantInfo().m_dicTextData_ItemEnchantInfo_New.Find(group);
    const auto* steps = ranks && item ? ranks->Find(item->iItem_ItemRank) : nullptr;
    const auto* step = steps ? steps->Get(target.reinforcement) : nullptr;
    if (!step) Log::Error("UpgradeCon_ BroadCastError - {} / {}", target.index, target.reinforcement);
    return step && step->iEnchant_Broadcast;
}
static void TellToAll(const ItemLiveData_New& target, int group) {
    if (IsStepTold(target, group))
        Game().networkMain->SendSystemChat(ToInt(enum_SystemMsgType::ItemEnchant), static_cast<int>(target.unique),
                                           target.reinforcement);
}

void AttemptEnd::Renew(ItemLiveData_New& target, const Answer& answer, int group) {
    switch (answer.Result) {
    case SUCCESS:
        // The new step has to be set before TellToAll, which looks up and sends
        // target.reinforcement.
        target.reinforcement = answer.Detail;
        if (group != EnchantGroup::Lowers) TellToAll(target, group);
        break;
    case ENUM_ALL_ERROR_ENCHANT_DOWN: target.reinforcement = answer.Detail; break;
    // Damage also resets the step, so this case runs on into the next.
    case ENUM_ALL_ERROR_ENCHANT_DAMAGE: target.bDamage = true; [[fallthrough]];
    case ENUM_ALL_ERROR_ENCHANT_RESET:
    case ENUM_ALL_ERROR_ENCHANT_PROTECT_DESTROY:
        // The step is still the old one while the table is asked, as the assignment follows the
        // call.
        target.reinforcement =
            TextDataHolder::GetTextData_ItemEnchantInfo().GetEnchantFailResetStep(target, group, answer.Result);
        break;
    case ENUM_ALL_ERROR_ENCHANT_DISTROY: Game().RemoveItem(target.unique); break;
    default: break;
    }
}
