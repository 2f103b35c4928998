#include "handlers/growth/Shared.h"

#include "handlers/world/Shared.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/shops/UICon_AllGoods.h"
#include "ui/skills/BuffInfoManager.h"

bool IsRefused(int result) {
    if (result != 0) TextDataHolder::GetTextData_ErrorMsg().UseMsg(result);
    return result != 0;
}

void TellInRed(int errorCode) {
    if (const auto* row = TextDataHolder::GetTextData_ErrorMsg().m_dicTextData_ErrorMsg.Get(errorCode))
        SimpleAlarmManager::Toast(row->_Str_msg);
}

void ShowGoods(int row) {
    if (const auto goods = Visible<UICon_AllGoods>(enum_UICon::UICon_AllGoods)) goods->UpdateGoods(row);
}

void ShowLastingEffects() {
    const auto screen = Screen();
    if (screen && screen->BuffInfoManager_) screen->BuffInfoManager_->SetBuffIcon();
}

const TextData_SinSuInfo& Beasts() {
    return TextDataHolder::GetTextData_SinSuInfo();
}
