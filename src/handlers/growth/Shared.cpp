#include "handlers/growth/Shared.h"

#include "game/GameScreen.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"

void TellInRed(int errorCode) {
    if (const auto* row = TextDataHolder::GetTextData_ErrorMsg().m_dicTextData_ErrorMsg.Get(errorCode))
        GameScreen::Toast(row->_Str_msg);
}

const TextData_SinSuInfo& GuardianTable() {
    return TextDataHolder::GetTextData_SinSuInfo();
}
