#include "ui/events/PayBackEventCon.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "ui/events/EventPages.h"
#include "ui/framework/ButtonLook.h"

COMPONENT(PayBackEventCon, Component,
          FIELDS(_Text_Payment, _Text_PayBackDia, Text_PayBackTitle, Text_Request, _Text_EventPeriod, _OpenLockCon,
                 Button_Request),
          ACTIONS(ClickPayBackRequest))

void PayBackEventCon::Open() {
    const auto event = EventPages::Running(enum_EventData::PayBack);
    ShowPart(_OpenLockCon, event == nullptr);
    if (!event) return;
    Object().SetActive(true);
    _Text_Payment->SetText(ReplaceAll(Words("UI.EVENT.PAYBACK_PAYMENT"), "%d", Amount(event->iVar2)));
    const bool isPaid = event->iVar1 == 0 && event->dwRewardInfo > 0; // and that is how much it was
    Text_PayBackTitle->SetText(Words(isPaid ? "UI.EVENT.PAYBACK_PAID" : "UI.EVENT.PAYBACK_DUE"));
    Text_Request->SetText(Words(isPaid ? "UI.EVENT.PAYBACK_DONE" : "UI.EVENT.PAYBACK_REQUEST"));
    _Text_PayBackDia->SetText(Amount(isPaid ? int64_t{event->dwRewardInfo} : int64_t{event->iVar1}));
    SetLit(Button_Request, event->iVar1 > 0);
    _Text_EventPeriod->SetText(Words("UI.EVENT.PERIOD") + EventPages::Period(*event));
}
void PayBackEventCon::ClickPayBackRequest() {
    const auto event = EventPages::Running(enum_EventData::PayBack);
    if (event && event->iVar1 == 0)
        return ToastWords(event->iVar2 > 0 ? "UI.Event.NpcContributionEventCon.GetRewardState"
                                           : "UI.EVENT.PAYBACK_NONE");
    Game().networkMain->PayBackRequest();
}
