/*
 * Changes a name through two requests: ConfirmButtonClick sends it to be checked, and SetResult
 * handles the server's answers to both. For a free name it asks the player and sends his decision
 * as the second request; after the change the game goes to the selection of characters. Open has
 * to come first, since both requests carry the item that it stores.
 */
#include "ui/older/items/NameChangeUIContainer.h"

#include "engine/SceneObject.h"
#include "engine/ui/InputField.h"
#include "game/GameMain.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/World.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UICon.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderWindows.h"

COMPONENT(NameChangeUIContainer, Component, FIELDS(NameField), ACTIONS(ConfirmButtonClick, CloseButtonClick))

void NameChangeUIContainer::Enabled() {
    NameField->SetText("");
}
void NameChangeUIContainer::Open(uint64_t _i64ItemUnique) {
    i64ItemUnique = _i64ItemUnique;
}
void NameChangeUIContainer::CloseButtonClick() {
    UICon::GoOutOfView(Object());
}
void NameChangeUIContainer::ConfirmButtonClick() {
    const std::string name = NameField->GetText();
    if (name.empty()) return OlderNotice(Words("NameChangeUIContainer.ConfirmButtonClick.92.74"));
    Game().networkMain->SendNameChange(i64ItemUnique, name, Renaming::Check);
}

void NameChangeUIContainer::SetResult(const SP_ChangeName& answer) {
    // The name goes back to the server as it came; only the texts on the screen use the form from
    // PlayerText.
    const std::string name = answer.m_strChangeName, shown = PlayerText(name);
    switch (answer.iResult) {
    case RenameAnswer::IsFree:
        // Name and item are copied into the callback, so a later edit of the field or another Open
        // can't change what is confirmed. A no is sent as well, as Cancel.
        return OlderQuestion(
            Words("NameChangeUIContainer.SetResult.33.82") + shown + Words("NameChangeUIContainer.SetResult.33.121"),
            [name, unique = i64ItemUnique](bool confirm) {
                Game().networkMain->SendNameChange(unique, name, confirm ? Renaming::Confirm : Renaming::Cancel);
            });
    case RenameAnswer::IsTaken: return OlderNotice(Words("NameChangeUIContainer.SetResult.38.82"));
    case RenameAnswer::IsProhibited: return OlderNotice(Words("NameChangeUIContainer.SetResult.44.82"));
    case RenameAnswer::IsChanged:
        return OlderDialog().SetConfirm(enum_BtnType::OneBtn,
                                        Words("NameChangeUIContainer.SetResult.51.82") + shown +
                                            Words("NameChangeUIContainer.SetResult.51.121"),
                                        WhateverAnswered([] { Game().GoCharSelect(); }));
    default: // the text ends with an opening bracket
        // The format adds the closing bracket: a code of 7 ends the toast with "7)".
        OlderToastText(fmt::format("{}{})", Words("NameChangeUIContainer.SetResult.54.77"), int{answer.iResult}));
    }
}
