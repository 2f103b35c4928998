/*
 * Asks a question with a time limit and hands the answer to a callback. SendPartyDungeonConfirm
 * fills the window, stores the callback and starts the timer. Accept, Reject, Close and the end of
 * the timer all lead to Answer, which uses up the callback and closes the window.
 */
#include "ui/dungeons/UICon_Confirm_ReadyMessage.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "protocol/enums/DungeonActions.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_PartyDungeon.h"
#include "ui/hud/PartyQuestion.h"

COMPONENT(UICon_Confirm_ReadyMessage, UICon, FIELDS(text_BossName_Difficulty, text_LeaderName, Image_ResponsFill),
          ACTIONS(Accept, Reject))

void UICon_Confirm_ReadyMessage::SendPartyDungeonConfirm(const std::string& charName, int dIndex, int difficulty,
                                                         Dele_UICon_Confirm_ReadyMessage dele) {
    Open();
    const auto* dungeon = TextDataHolder::GetTextData_PartyDungeon().Find(dIndex, difficulty);
    text_LeaderName->SetText(
        GameMain::GetTranslationFile("UI.PartyDungeon.SendConfirm", "<USER_NAME>", PlayerText(charName)));
    text_BossName_Difficulty->SetText(NamedText(dungeon ? dungeon->strBoss_Name : "", GetTextDifficulty(difficulty)));
    _Dele_UICon_Confirm_ReadyMessage = std::move(dele);
    // A timer still running from an earlier question would reject the new one too soon.
    Stop(CorTime);
    Start(CorTime, PartyJoinWait(Limits::SecondsToAnswer));
}
std::string UICon_Confirm_ReadyMessage::GetTextDifficulty(int difficulty) {
    const auto& names = TextData_PartyDungeon::DifficultyNames;
    // Difficulties count from 1 but the array from 0, so 1 takes names[0]. A 0 or a number above
    // the array's size gives an empty text instead of a read outside it.
    const bool isKnown = difficulty >= 1 && difficulty <= std::ssize(names);
    return isKnown ? Words(names[static_cast<size_t>(difficulty) - 1]) : "";
}

Routine UICon_Confirm_ReadyMessage::PartyJoinWait(float ftime) {
    co_await ShowTimeToAnswer(Image_ResponsFill, ftime);
    Reject();
}
// The callback is cleared before it is called, as closing the window would answer a second time.
void UICon_Confirm_ReadyMessage::Answer(int result) {
    const auto answer = std::exchange(_Dele_UICon_Confirm_ReadyMessage, nullptr);
    if (answer) answer(result);
    // The base version is named on purpose: this class's own Close calls Reject, which would lead
    // back here without end.
    UICon::Close();
}
void UICon_Confirm_ReadyMessage::Accept() {
    Answer(ReadyAnswer::Ready);
}
void UICon_Confirm_ReadyMessage::Reject() {
    Answer(ReadyAnswer::NotReady);
}
