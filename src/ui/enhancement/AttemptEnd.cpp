#include "ui/enhancement/AttemptEnd.h"

#include "game/texts/TextColours.h"
#include "protocol/Items.h"
#include "protocol/enums/Enhancement.h"
#include "tables/ResultCodes.h"

AttemptEnd AttemptEnd::Of(int result) {
    using Screen = ResultType;
    using State = State_Type;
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
         .Played = Screen::Fail,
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
    return {.Result = result, .Played = result < SP_ItemEnchant::LeastRefusal ? Screen::Fail : Screen::Error};
}
