#include "ui/castles/taxes/UICon_Confirm_CastleDistrbution.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"

COMPONENT(UICon_Confirm_CastleDistrbution, Component,
          FIELDS(Text_Title, Text_Gold_Single, Text_Coin_Single, Text_Gold_Multi, Text_Coin_Multi, Gold_SingleCon,
                 Coin_SingleCon, Gold_MultiCon, Coin_MultiCon),
          ACTIONS(Click_LeftBtn, Click_RightBtn))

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
    using enum ShowType;
    const bool isShared = showType == OnlyGold_Multi || showType == OnlyCoin_Multi || showType == All_Multi;
    const bool hasGold = showType != OnlyCoin_Single && showType != OnlyCoin_Multi;
    const bool hasCoin = showType != OnlyGold_Single && showType != OnlyGold_Multi;
    ShowPart(Gold_SingleCon, hasGold);
    ShowPart(Coin_SingleCon, hasCoin);
    ShowPart(Gold_MultiCon, hasGold && isShared);
    ShowPart(Coin_MultiCon, hasCoin && isShared);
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
