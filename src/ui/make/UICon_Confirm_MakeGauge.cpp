/*
 * Lets a gauge run for fTimer seconds and sends the order only at its end. Open stores the order
 * and starts the run, Step fills the gauge and then covers the screen, and Delegate_FadeOut sends
 * the request behind that cover. The answer comes back through MadeItems to ItemMakeNetworkResult,
 * which uncovers the screen and shows the result.
 */
#include "ui/make/UICon_Confirm_MakeGauge.h"

#include "engine/Clock.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/Shops.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/make/MadeItems.h"

COMPONENT(UICon_Confirm_MakeGauge, DialogWindow,
          FIELDS(Text_Title, Slider_Gage, Btn_Close, _Food_Make, _Item_Make, fTimer), ACTIONS(Close, EscapeFirst))

void UICon_Confirm_MakeGauge::Open(int makeindex, int makecnt, const List<int>& materials, MakeType _Type) {
    const bool cooks = _Type == MakeType::Cook;
    iMakeIndex = makeindex;
    iMakeCnt = makecnt;
    iMakeMaterial = materials;
    fCurTime = 0;
    Slider_Gage->SetSilently(0);
    UICon::Open();
    Text_Title->SetText(Words(cooks ? "UI.ItemMake.Inproduction.Food" : "UI.ItemMake.Inproduction"));
    ShowPart(_Food_Make, cooks);
    ShowPart(_Item_Make, !cooks);
    ShowPart(Btn_Close, true);
    isRunning = true;
    Game().SoundEffect("Sound_UI_Repair");
}
void UICon_Confirm_MakeGauge::Close() {
    // Ends the run, so that an order given up early never reaches the request.
    isRunning = false;
    UICon::Close();
    LoadingUIManager::Uncover();
}

void UICon_Confirm_MakeGauge::Step() {
    if (!isRunning) return;
    fCurTime += Clock::FrameTime();
    Slider_Gage->SetSilently(fCurTime / fTimer);
    if (fCurTime < fTimer) return;
    // Must be off before the cover begins, or the next frame would start another one.
    isRunning = false;
    ShowPart(Btn_Close, false);
    LoadingUIManager::Cover(
        *this, [this] { Delegate_FadeOut(); }, LoadingUIManager::FadeLook::White);
}

// --- The request and its answer

void UICon_Confirm_MakeGauge::Delegate_FadeOut() {
    if (!Object().ActiveInHierarchy()) return LoadingUIManager::Uncover(); // the player has closed the window
    // Said before the request goes out, so that the answer already finds this window as its
    // receiver.
    MadeItems::ShowIn(*this, {this, &UICon_Confirm_MakeGauge::ItemMakeNetworkResult});
    Requests::Ask(
        *this, [this] { Game().networkMain->ItemMake(iMakeIndex, iMakeCnt, iMakeMaterial); },
        [this](RequestEnd how) {
            // Without an answer no result will come to end the wait, so the window closes itself,
            // which also takes the cover away.
            if (how != RequestEnd::Answered && Object().ActiveInHierarchy()) Close();
        });
}
void UICon_Confirm_MakeGauge::ItemMakeNetworkResult(int makeindex, int successcnt, int failcnt, int perpectCount) {
    // The window may be gone by the time this runs, hence the reference that is checked.
    LoadingUIManager::Uncover([self = Ref(this)] {
        if (self) self->Close();
    });
    UIManager::instance->Confirm_MakeResult(makeindex, successcnt, failcnt, perpectCount);
}
