/*
 * Writes what the buttons of a popup about another player say, and carries out their presses. For
 * friendship, watching and blocking, SetText and the click methods build the same kind of
 * short-lived action object from _CharName, so a label and its press follow one rule. A popup must
 * fill _CharName, and _ui32_Unique for watching, before it calls SetText.
 */
#include "ui/social/PlayerActions.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "ui/social/InteractUser.h"

void PlayerActions::SetText() {
    WriteText(Text_SeletedUser, PlayerText(_CharName));
    WriteText(Text_Friend, StrageClass_InteractUser_Friend(_CharName).GetButtonText());
    ShowPartyChance(Text_Party, PartyChanceWith(_CharName));
    WriteText(Text_Whisper, Words("UI.BUTTON.WHISPER"));
    WriteText(Text_Alter, SttrageClass_InteractUser_Alter(_CharName, _ui32_Unique).GetButtonText());
    WriteText(Text_Block, StrageClass_InteractUser_Block(_CharName).GetButtonText());
    ShowReport(Text_Report);
}

// ActionTaken comes last, since a popup may close itself there.
void PlayerActions::Take(StrageClass_InteractUser_Base&& action) {
    action.ClickButton();
    ActionTaken();
}
void PlayerActions::ClickFriend() {
    Take(StrageClass_InteractUser_Friend(_CharName));
}

void PlayerActions::ClickParty() {
    using enum PartyChance;
    // Read once, so that the popup stays or closes by the same answer that AskAboutParty was
    // given.
    const PartyChance chance = PartyChanceWith(_CharName);
    AskAboutParty(chance, _CharName);
    // The popup stays where the button can't do anything for these two: the player may want something else of him.
    if (chance != MayNotInvite && chance != Together) ActionTaken();
}

void PlayerActions::ClickWhisper() {
    Game().networkMain->SendGetWhisperUnique(_CharName);
    ActionTaken();
}

void PlayerActions::ClickAlert() {
    Take(SttrageClass_InteractUser_Alter(_CharName, _ui32_Unique));
}
void PlayerActions::ClickBlock() {
    Take(StrageClass_InteractUser_Block(_CharName));
}
void PlayerActions::ClickReport() {
    ToastWords("UI.ChatCon.InteractUser.Prearranged");
}
