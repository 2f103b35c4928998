/*
 * Fills the row of a drawn piece and passes its buttons on. Show stores the panel and the info,
 * and Offered derives from the draw count what the player may still do, which decides the texts,
 * the label, the price and whether the button works. TimeProcess then repeats each second and
 * shuts the button when the time is over. Clicks go to the panel or to the window of choice; the
 * row doesn't change its Info itself.
 */
#include "ui/draws/ListItem_Redraw.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/draws/RedrawPiece.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"

COMPONENT(ListItem_Redraw, ListItem,
          FIELDS(Image_Icon, Image_Bg, Image_Redraw, Text_Name, Text_Effect, Text_EffectValue, Text_RedrawCnt,
                 Text_RemainTime, Text_RedrawGoods, Text_redraw, Text_SelectionRedraw, Text_redrawLimit, Button_Redraw,
                 Obj_Check, Image_Possession, Confirmation_Con, Close_Con),
          ACTIONS(OnClickSelectToggle, Redraw, Confirmation, TimeProcess, OnClickExpain, OnClickConfirmaion))

// Adds up the values of equal stats. Guardians are shown that way, the other kinds with a line for each effect.
static List<std::pair<int, int>> Summed(const List<std::pair<int, int>>& effects) {
    // Stats keep the order in which they first appear: (5, 10), (7, 3), (5, 2) becomes (5, 12),
    // (7, 3).
    List<std::pair<int, int>> stats;
    for (const auto& effect : effects)
        if (auto* same = stats.Find([&](const auto& stat) { return stat.first == effect.first; }))
            same->second += effect.second;
        else
            stats.Add(effect);
    return stats;
}

void ListItem_Redraw::Show(const Ref<RedrawPanel>& panel, const STRUCT_REDRAWINFO& info, bool selected) {
    // The panel and the info come first, because the calls below read both.
    owner = panel;
    Info = info;
    SetSelected(selected);
    // A row that is filled again may still show the explanation, so the buttons are brought back.
    OnClickConfirmaion();
    ShowDrawn();
    switch (Offered()) {
    case Offer::Redraw:
        Text_RedrawCnt->SetText(GameMain::GetTranslationFile("UI.Redraw.RemainCount", "<RemainCount>",
                                                             TimesLeftText(MostRedraws - Info.iDrawCount)));
        break;
    case Offer::Choice: Text_RedrawCnt->SetText(Words("UI.Redraw.ChooseNow")); break;
    case Offer::Nothing: Text_RedrawCnt->SetText(Words("UI.Redraw.RemainCountOver")); break;
    }
    ShowPart(Text_RemainTime, Offered() != Offer::Nothing);
    ShowButton();
    // A row that is shown again may still have its repetition running; without this, a second one
    // would be added to it.
    CancelDelayed("TimeProcess");
    Repeat("TimeProcess", 1, 1);
    // Writes the time at once instead of a second later. It has to follow ShowButton, which lights
    // the button by the draw count alone: if the time is over, this call turns it off again.
    TimeProcess();
}
ListItem_Redraw::Offer ListItem_Redraw::Offered() const {
    // Below MostRedraws, chance draws again. At exactly MostRedraws the choice is open, unless a
    // derived row refuses it in OffersChoice. Any higher count means that the choice has been used
    // too.
    if (Info.iDrawCount < MostRedraws) return Offer::Redraw;
    return Info.iDrawCount == MostRedraws && OffersChoice() ? Offer::Choice : Offer::Nothing;
}
void ListItem_Redraw::ShowButton() {
    const Offer offer = Offered();
    ShowPart(Text_redraw, offer == Offer::Redraw);
    ShowPart(Text_SelectionRedraw, offer == Offer::Choice);
    ShowPart(Text_redrawLimit, offer == Offer::Nothing);
    const int price = owner->PriceOf(Info.iIndex, Info.iItemIndex);
    // A price of 0 only hides the cost; the button still works.
    const bool hasCost = offer != Offer::Nothing && price != 0;
    ShowPart(Text_RedrawGoods, hasCost);
    Text_RedrawGoods->SetText(hasCost ? PriceLook::CostText(price, enum_CostType::Gold) : "");
    AllowRedraw(offer != Offer::Nothing);
}
void ListItem_Redraw::ShowDrawn() {
    // An index without a piece falls back to a default one, so the parts below are written anew in
    // that case too.
    const RedrawPiece piece = RedrawPiece::Of(owner->Type(), Info.iItemIndex).value_or(RedrawPiece());
    piece.Show(Image_Icon, Image_Bg, Text_Name);
    ShowPart(Image_Possession, piece.IsHeld);
    RedrawPiece::ShowStats(owner->Type() == ConfirmType::Sinsu ? Summed(piece.Stats) : piece.Stats, Text_Effect,
                           Text_EffectValue);
}
void ListItem_Redraw::AllowRedraw(bool on) {
    SetLit(Image_Redraw, on);
    Button_Redraw->SetInteractable(on);
}
void ListItem_Redraw::TimeProcess() {
    const int64_t remain = CountDown::SecondsUntil(static_cast<uint32_t>(Info.iTimestamp));
    if (remain == 0) {
        // The repetition ends itself here, and the button goes off whatever Offered says. The text
        // then stays until the next Show.
        CancelDelayed("TimeProcess");
        AllowRedraw(false);
        return Text_RemainTime->SetText(Words("UI.Redraw.NotEnoughTimeForRedraw"));
    }
    CountDown::Write(
        Text_RemainTime, remain,
        GameMain::GetTranslationFile("UI.Redraw.TimeLeft", "<TIME>", TimeLeftText(remain, TimeForm::InWords)));
}

void ListItem_Redraw::SetSelected(bool selected) {
    _isSelected = selected;
    ShowPart(Obj_Check, selected);
}
void ListItem_Redraw::OnClickSelectToggle() {
    SetSelected(!_isSelected);
    // Only a click is reported to the panel. SetSelected alone stays silent, so the panel can set
    // the mark through Show without hearing its own change back. Before the first Show there is no
    // panel to tell.
    if (owner) owner->OnItemSelectionChanged(Info.iIndex, _isSelected);
}
void ListItem_Redraw::Redraw() {
    // The choice window gets the remaining offers; with Offer::Nothing the button can't be
    // pressed. Mind the order of the arguments: the panel takes iIndex first, the window takes
    // iItemIndex first.
    if (Offered() == Offer::Redraw) return owner->ClickChange(Info.iIndex, Info.iItemIndex);
    UIManager::instance->Confirm_SelectionRedraw(owner->Type(), Info.iItemIndex, Info.iIndex);
}
void ListItem_Redraw::Confirmation() {
    owner->ClickConfirm(Info.iIndex, Info.iItemIndex);
}
void ListItem_Redraw::OnClickExpain() {
    ShowPart(Close_Con, true);
    ShowPart(Confirmation_Con, false);
}
void ListItem_Redraw::OnClickConfirmaion() {
    ShowPart(Confirmation_Con, true);
    ShowPart(Close_Con, false);
}
