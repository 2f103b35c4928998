/*
 * Changes a name in two rounds with the server. ConfirmButtonClick first sends the name only to
 * have it checked, and the answer arrives in SetResult. If the name is free, the player is asked,
 * and his decision goes back to the server with the same item and name. The answer to that comes
 * through SetResult too and leads to the selection of characters when the name has been changed.
 */
#include "ui/character/UICon_NameChange.h"

#include "engine/DateTime.h"
#include "engine/SceneObject.h"
#include "engine/ui/InputField.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/World.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/UIManager.h"

COMPONENT(UICon_NameChange, UICon, FIELDS(NameField), ACTIONS(ConfirmButtonClick, CloseButtonClick))

void UICon_NameChange::Enabled() {
    // A name typed earlier doesn't turn up again when the window is next enabled.
    NameField->SetText("");
}
void UICon_NameChange::Open(uint64_t _i64ItemUnique) {
    UICon::Open();
    i64ItemUnique = _i64ItemUnique;
    Object().SetAsLastSibling();
}

void UICon_NameChange::ConfirmButtonClick() {
    const std::string name = NameField->GetText();
    // An empty or prohibited name is refused here already, without a request to the server.
    if (name.empty()) return GameScreen::Refuse(Words("UICon_NameChange.ConfirmButtonClick.147.19"));
    if (Game().CheckProhibitWords(name, false))
        return GameScreen::Refuse(Words("UICon_NameChange.ConfirmButtonClick.156.8"));
    Game().networkMain->SendNameChange(i64ItemUnique, name, Renaming::Check);
}

void UICon_NameChange::SetResult(const SP_ChangeName& answer) {
    // The name comes from the answer and not from the field, which the player may have edited
    // since. The unaltered name goes back to the server, while the form from PlayerText is only
    // for display.
    const std::string name = answer.m_strChangeName, shown = PlayerText(name);
    const auto refusal = [&](const char* words) {
        return TextDataHolder::GetTextData_ErrorMsg().TextOfRefusal(answer.iResult, words);
    };
    switch (answer.iResult) {
    case RenameAnswer::IsFree:
        // The player answers after this method has returned, so the name and the item are captured
        // by value. A refusal is sent as well, as Renaming::Cancel.
        return UIManager::instance->ConfirmWin_Type1(
            enum_BtnType::TwoBtn,
            [name, unique = i64ItemUnique](bool confirm) {
                Game().networkMain->SendNameChange(unique, name, confirm ? Renaming::Confirm : Renaming::Cancel);
            },
            Words("UICon_NameChange.SetResult.50.27") + shown + Words("UICon_NameChange.SetResult.50.52"));
    case RenameAnswer::IsProhibited: return GameScreen::Refuse(refusal("UICon_NameChange.SetResult.61.27"));
    case RenameAnswer::IsTaken: return GameScreen::Refuse(refusal("UICon_NameChange.SetResult.72.27"));
    case RenameAnswer::IsChanged:
        return GameScreen::Notice(Words("UICon_NameChange.NameChangeEnd.101.15") + shown +
                                      Words("UICon_NameChange.NameChangeEnd.101.38"),
                                  [] { Game().GoCharSelect(); });
    case RenameAnswer::IsTooEarly: return TellTime(answer.iNextTimeStamp);
    default: // the text ends with an opening bracket
        GameScreen::Toast(fmt::format("{}{})", Words("UICon_NameChange.SetResult.84.64"), int{answer.iResult}));
    }
}

void UICon_NameChange::TellTime(uint32_t next) {
    GameScreen::Toast(WrittenDate(GameMain::GetDateTime_ByLocal(next), Words("UICon_NameChange.SetResult.89.48")));
    // Both times are unsigned, so a plain difference would wrap around once the time has passed.
    // With next 1000 and now 400, 600 is left; with next 300 it is 0.
    const uint32_t now = Game().GetTImestampNowRealTime(), left = next > now ? next - now : 0;
    GameScreen::Toast(Words("UICon_NameChange.SetResult.90.42") + TimeLeftText(left, TimeForm::InWords));
}
