#include "ui/social/PVPBookCon_Message.h"

#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/FightWords.h"
#include "requests/FightTexts.h"
#include "requests/NetworkMain.h"

COMPONENT(PVPBookCon_Message, UICon, FIELDS(InputBg_W, InputBg_L, InputBg_M, toggle_Check), ACTIONS(ClickConfirm))

void PVPBookCon_Message::Open() {
    for (const Ref<InputField>& field : {InputBg_W, InputBg_L, InputBg_M}) field->SetText("");
    toggle_Check->SetSilently(Says(FightWords::Win) || Says(FightWords::Loss));
    UICon::Open();
}

void PVPBookCon_Message::SetMsg(uint32_t onOff, const std::string& win, const std::string& lose,
                                const std::string& monkey) {
    const auto show = [](const Ref<InputField>& field, const std::string& text) {
        if (!text.empty()) field->Placeholder->SetText(text);
    };
    show(InputBg_W, win);
    show(InputBg_L, lose);
    show(InputBg_M, monkey);
    switches = onOff;
    toggle_Check->SetSilently(Says(FightWords::Win) || Says(FightWords::Loss));
}
bool PVPBookCon_Message::Says(uint32_t outcome) const {
    return FightWords::SaysAfter(outcome, switches);
}

void PVPBookCon_Message::ClickConfirm() {
    const auto said = [](const Ref<InputField>& field) {
        return field->GetText().empty() ? field->Placeholder->GetText() : field->GetText();
    };
    for (const Ref<InputField>& field : {InputBg_W, InputBg_L, InputBg_M})
        if (GameMain::CheckProhibitWords(field->GetText(), false)) return ToastWords("UI.FORBIDDEN.WORD.NO.APPLY");
    // One tick stands for both outcomes. Untouched, it leaves a switch alone that only one of them has.
    const bool wasOn = Says(FightWords::Win) || Says(FightWords::Loss);
    const std::string win = said(InputBg_W), loss = said(InputBg_L), mockery = said(InputBg_M);
    if (toggle_Check->IsOn() == wasOn ? SendFightWords(switches, win, loss, mockery)
                                      : Game().networkMain->SetPKMsg(toggle_Check->IsOn(), win, loss, mockery))
        Close();
}
