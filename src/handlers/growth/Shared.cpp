/*
 * Gives the growth handlers red error messages, leaving out codes without a text, and access to
 * the table of guardians.
 */
#include "handlers/growth/Shared.h"

#include "game/GameScreen.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"

void TellInRed(int errorCode) {
    const TextData_ErrorMsg& messages = TextDataHolder::GetTextData_ErrorMsg();
    if (messages.m_dicTextData_ErrorMsg.Contains(errorCode)) GameScreen::Toast(messages.TextOfRefusal(errorCode));
}

const TextData_SinSuInfo& GuardianTable() {
    return TextDataHolder::GetTextData_SinSuInfo();
}
