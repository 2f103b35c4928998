#include "handlers/growth/Shared.h"

#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/SimpleAlarmManager.h"

void TellInRed(int errorCode) {
    if (const auto* row = TextDataHolder::GetTextData_ErrorMsg().m_dicTextData_ErrorMsg.Get(errorCode))
        SimpleAlarmManager::Toast(row->_Str_msg);
}

const TextData_SinSuInfo& Beasts() {
    return TextDataHolder::GetTextData_SinSuInfo();
}
