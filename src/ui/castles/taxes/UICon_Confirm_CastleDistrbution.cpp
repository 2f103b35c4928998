/*
 * Asks whether the money shall really be handed out, and passes the answer to whoever asked.
 * Confirm_Castle_Distribution fills in the texts and keeps the callback; both buttons end in
 * Answer, which hides the window and then calls it. The callback stays stored until the next
 * question replaces it.
 */
#include "ui/castles/taxes/UICon_Confirm_CastleDistrbution.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/ClanPayments.h"
#include "protocol/enums/Hud.h"
#include "ui/castles/taxes/ShareTexts.h"
#include "ui/framework/UICon.h"

COMPONENT(UICon_Confirm_CastleDistrbution, Component,
          FIELDS(Text_Title, Text_Gold_Single, Text_Coin_Single, Text_Gold_Multi, Text_Coin_Multi, Gold_SingleCon,
                 Coin_SingleCon, Gold_MultiCon, Coin_MultiCon, Text_Rest),
          ACTIONS(Click_LeftBtn, Click_RightBtn))

void UICon_Confirm_CastleDistrbution::Confirm_Castle_Distribution(Delegate_Confirm_CastleDistribution dele,
                                                                  const std::string& title, int64_t coins, int64_t gold,
                                                                  std::optional<int> sharers) {
    const int members = sharers.value_or(0);
    UICon::ComeIntoView(Object());
    Text_Title->SetText(title);
    // Run once for each currency. With 0 diamonds, 5,000 coins and no sharers, only the whole sum
    // of the coins is on view.
    const auto ShowType_UIUpdate = [&](int64_t money, enum_CostType currency, const Ref<SceneObject>& whole,
                                       const Ref<Text>& wholeText, const Ref<SceneObject>& each,
                                       const Ref<Text>& eachText) {
        ShowPart(whole, money > 0);
        ShowPart(each, money > 0 && sharers);
        wholeText->SetText(MoneyText(money, currency));
        // A count of 0 is caught here, because nothing can be divided among nobody; the share then
        // reads 0.
        eachText->SetText(MoneyText(members > 0 ? ClanShare::Equal(members).Of(money) : 0, currency));
    };
    ShowType_UIUpdate(gold, enum_CostType::TotalDia, Gold_SingleCon, Text_Gold_Single, Gold_MultiCon, Text_Gold_Multi);
    ShowType_UIUpdate(coins, enum_CostType::Coin, Coin_SingleCon, Text_Coin_Single, Coin_MultiCon, Text_Coin_Multi);
    ShowPart(Text_Rest, members > 0);
    Text_Rest->SetText(ShareTexts::AboutRest(members));
    Receive = std::move(dele);
}

void UICon_Confirm_CastleDistrbution::Click_LeftBtn() {
    Answer(false);
}
void UICon_Confirm_CastleDistrbution::Click_RightBtn() {
    Answer(true);
}
// The window is hidden before the callback runs. The other way round, a callback that asks a new
// question here would have it hidden at once.
void UICon_Confirm_CastleDistrbution::Answer(bool confirm) {
    UICon::GoOutOfView(Object());
    const Delegate_Confirm_CastleDistribution receive = Receive; // a copy, since the answer may set another one
    if (receive) receive(confirm);
}
