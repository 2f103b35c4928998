#include "ui/enhancement/AttemptEnd.h"

#include "protocol/Items.h"
#include "protocol/enums/Enhancement.h"
#include "tables/ResultCodes.h"

AttemptEnd AttemptEnd::Of(int result) {
    using Screen = ResultType;
    using Cell = State_Type;
    static constexpr AttemptEnd ends[]{
        {SUCCESS, "UI.Confirm.UpgradeResult.Success", Screen::success, Cell::Success},
        {ENUM_ALL_ERROR_ENCHANT_FAIL, "UI.ItemUpgradeTry.New.Fail", Screen::Fail, Cell::Fail},
        {ENUM_ALL_ERROR_ENCHANT_DOWN, "UI.ItemUpgradeTry.New.Fail.Down", Screen::Fail, Cell::Down1},
        {ENUM_ALL_ERROR_ENCHANT_RESET, "UI.ItemUpgradeTry.New.Fail.Reset", Screen::Fail, Cell::Initial},
        {ENUM_ALL_ERROR_ENCHANT_PROTECT_DESTROY, "UI.ItemUpgradeTry.New.Fail.Reset", Screen::Fail, Cell::Initial},
        {ENUM_ALL_ERROR_ENCHANT_DAMAGE, "UI.ItemUpgradeTry.New.Fail.Damage", Screen::Fail, Cell::Damaga, true},
        {ENUM_ALL_ERROR_ENCHANT_DISTROY, "UI.ItemUpgradeTry.New.Fail.Destroy", Screen::Destroy, Cell::Destory, true},
        {ENUM_ALL_ERROR_WOUND_ITEM_REPAIR_FAIL, nullptr, Screen::Fail},
    };
    const auto* end = std::ranges::find(ends, result, &AttemptEnd::Result);
    if (end != std::end(ends)) return *end;
    return {result, nullptr, result < SP_ItemEnchant::LeastRefusal ? Screen::Fail : Screen::Error};
}
