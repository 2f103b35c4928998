#include "ui/castles/taxes/UICon_Confirm_CastleDistrbution.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "protocol/enums/Castles.h"

#include <algorithm>
#include <array>

COMPONENT(UICon_Confirm_CastleDistrbution, Component,
          FIELDS(Text_Title, Text_Gold_Single, Text_Coin_Single, Text_Gold_Multi, Text_Coin_Multi, Gold_SingleCon,
                 Coin_SingleCon, Gold_MultiCon, Coin_MultiCon),
          ACTIONS(Click_LeftBtn, Click_RightBtn))

namespace {
// What the dialog shows for each ShowType.
struct DistributionForm {
    bool HasGold, HasCoins, IsShared;
    bool operator==(const DistributionForm&) const = default;
};
constexpr std::array<DistributionForm, 6> Forms{{
    {true, false, false}, // OnlyGold_Single
    {false, true, false}, // OnlyCoin_Single
    {true, true, false},  // All_Single
    {true, false, true},  // OnlyGold_Multi
    {false, true, true},  // OnlyCoin_Multi
    {true, true, true}    // All_Multi
}};
} // namespace

ShowType UICon_Confirm_CastleDistrbution::FormFor(bool hasGold, bool hasCoins, bool isShared) {
    const auto* form = std::ranges::find(Forms, DistributionForm{hasGold, hasCoins, isShared});
    return static_cast<ShowType>(form - Forms.begin());
}

void UICon_Confirm_CastleDistrbution::Confirm_Castle_Distribution(ShowType showType,
                                                                  Delegate_Confirm_CastleDistribution dele,
                                                                  const std::string& title, const Money& coins,
                                                                  const Money& gold) {
    Object().SetActive(true);
    Text_Title->SetText(title);
    Text_Gold_Single->SetText(Amount(gold.Whole));
    Text_Coin_Single->SetText(Amount(coins.Whole));
    Text_Gold_Multi->SetText(Amount(gold.Each));
    Text_Coin_Multi->SetText(Amount(coins.Each));
    ShowType_UIUpdate(showType);
    Receive = std::move(dele);
}
void UICon_Confirm_CastleDistrbution::ShowType_UIUpdate(ShowType showType) {
    const DistributionForm& form = Forms.at(static_cast<size_t>(showType));
    ShowPart(Gold_SingleCon, form.HasGold);
    ShowPart(Coin_SingleCon, form.HasCoins);
    ShowPart(Gold_MultiCon, form.HasGold && form.IsShared);
    ShowPart(Coin_MultiCon, form.HasCoins && form.IsShared);
}

void UICon_Confirm_CastleDistrbution::Click_LeftBtn() {
    Answer(false);
}
void UICon_Confirm_CastleDistrbution::Click_RightBtn() {
    Answer(true);
}
void UICon_Confirm_CastleDistrbution::Answer(bool confirm) {
    const Delegate_Confirm_CastleDistribution receive = Receive;
    if (receive) receive(confirm);
    Object().SetActive(false);
}
