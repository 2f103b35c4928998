/*
 * Lets the player edit the three sayings and switch those after a win and after a loss on or off.
 * ShowSaved copies the saved state from FightRecords into placeholders, tick and switches; clicks
 * on the switches change just isOn and the look of the window. Nothing reaches the server before
 * ClickConfirm, which sends all of it at once.
 */
#include "ui/social/PVPBookCon_Message.h"

#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/state/OwnState.h"
#include "game/texts/Words.h"
#include "protocol/FightWords.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"

COMPONENT(PVPBookCon_Message, UICon,
          FIELDS(InputBg_W, InputBg_L, InputBg_M, toggle_Check, Image_InActive_W, Image_InActive_L, Button_OnOff_W,
                 Button_OnOff_L, Text_OnOff_W, Text_OnOff_L),
          ACTIONS(ClickOnOff, ClickConfirm))

using enum FightRecords::FightEnd;

void PVPBookCon_Message::Open() {
    for (const Ref<InputField>& field : {InputBg_W, InputBg_L, InputBg_M}) field->SetText("");
    ShowSaved();
    UICon::Open();
}

// A tick is for all words, a switch for those after each outcome. While nothing is said, both switches are on.
void PVPBookCon_Message::ShowSaved() {
    const FightRecords::Sayings said = OwnState<FightRecords>().Said.value_or(FightRecords::Sayings());
    const auto show = [](const Ref<InputField>& field, const std::string& text) {
        if (!text.empty()) field->Placeholder->SetText(text);
    };
    show(InputBg_W, said.After[AfterWin]);
    show(InputBg_L, said.After[AfterLoss]);
    show(InputBg_M, said.Mockery);
    const bool win = said.SaysAfter(AfterWin), loss = said.SaysAfter(AfterLoss);
    // If just the win is announced, the tick and the win switch are on and the loss switch is off.
    // If neither is, the tick is off but both switches are on, so that setting the tick is enough
    // to announce both.
    const bool saysNothing = !win && !loss;
    toggle_Check->SetSilently(!saysNothing);
    SetState(AfterWin, win || saysNothing);
    SetState(AfterLoss, loss || saysNothing);
}
PVPBookCon_Message::Switch PVPBookCon_Message::SwitchOf(FightEnd end) const {
    if (end == AfterWin) return {Image_InActive_W, Button_OnOff_W, Text_OnOff_W};
    return {Image_InActive_L, Button_OnOff_L, Text_OnOff_L};
}
void PVPBookCon_Message::SetState(FightEnd end, bool on) {
    // The switch's state lives here, not in the button: ClickOnOff reverses it and ClickConfirm
    // sends it.
    isOn.at(end) = on;
    const Switch parts = SwitchOf(end);
    ShowPart(parts.Cover, !on);
    SetChosen(parts.Button, on);
    parts.Label->SetText(Words(on ? "SYSTEM.BASIC.ON" : "SYSTEM.BASIC.OFF"));
}
void PVPBookCon_Message::ClickOnOff(FightEnd end) {
    SetState(end, !isOn.at(end));
}

void PVPBookCon_Message::ClickConfirm() {
    const auto said = [](const Ref<InputField>& field) {
        // Typed words come first; an untouched field sends its placeholder, and so its previous
        // words again.
        return field->GetText().empty() ? field->Placeholder->GetText() : field->GetText();
    };
    // Checks what was typed, not the placeholders. The first forbidden text ends the method before
    // anything is sent, and the window stays open.
    for (const Ref<InputField>& field : {InputBg_W, InputBg_L, InputBg_M})
        if (ToastIfForbidden(field->GetText(), false, "UI.FORBIDDEN.WORD.NO.APPLY")) return;
    if (Game().networkMain->SetPKMsg(toggle_Check->IsOn(), isOn[AfterWin], isOn[AfterLoss], said(InputBg_W),
                                     said(InputBg_L), said(InputBg_M)))
        Close();
}
