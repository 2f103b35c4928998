/*
 * Fills the pay-back page from the running event and passes the player's request on to the
 * network. Without such an event, Open shows _OpenLockCon and leaves the rest as it was.
 */
#include "ui/events/PayBackEventCon.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "ui/events/EventPages.h"

COMPONENT(PayBackEventCon, Component,
          FIELDS(_Text_Payment, _Text_PayBackDia, Text_PayBackTitle, Text_Request, _Text_EventPeriod, _OpenLockCon),
          ACTIONS(ClickPayBackRequest))

void PayBackEventCon::Open() {
    const auto event = EventPages::Running(enum_EventData::PayBack);
    ShowPart(_OpenLockCon, event == nullptr);
    if (!event) return;
    Object().SetActive(true);
    const PayBackEvent back{*event};
    _Text_Payment->SetText(
        ReplaceAll(Words("UI.EVENT.PAYBACK_PAYMENT"), "%d", MoneyText(back.Paid, enum_CostType::Null)));
    // Nothing due is not enough, as it also holds for a player who was never paid back. Due 0 and
    // PaidBack 0 show 0 as due, while Due 0 and PaidBack 500 show 500 as paid.
    const bool isPaid = back.Due == 0 && back.PaidBack > 0;
    Text_PayBackTitle->SetText(Words(isPaid ? "UI.EVENT.PAYBACK_PAID" : "UI.EVENT.PAYBACK_DUE"));
    Text_Request->SetText(Words(isPaid ? "UI.EVENT.PAYBACK_DONE" : "UI.EVENT.PAYBACK_REQUEST"));
    _Text_PayBackDia->SetText(MoneyText(isPaid ? int64_t{back.PaidBack} : int64_t{back.Due}, enum_CostType::Gold));
    _Text_EventPeriod->SetText(Words("UI.EVENT.PERIOD") + EventPages::Period(*event));
}
void PayBackEventCon::ClickPayBackRequest() {
    Game().networkMain->PayBackRequest();
}
