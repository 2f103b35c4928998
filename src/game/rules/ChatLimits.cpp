#include "game/rules/ChatLimits.h"

#include "game/GameMain.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Social.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "world/field/FieldObjectManage.h"

const char* ChatLimits::WhyNotWriteIn(enum_ChatType channel) {
    if (channel == enum_ChatType::World) return "SYSTEM.ERROR.Wait.2";
    if (HasListeners(channel)) return nullptr;
    return channel == enum_ChatType::Party ? "UI.CHAT.ERROR.NotJoinParty.2" : "UI.CHAT.ERROR.NotJoinBangPa.2";
}
bool ChatLimits::HasListeners(enum_ChatType channel) {
    switch (channel) {
    case enum_ChatType::Party: return Game().PartyState_ != PartyState::None;
    case enum_ChatType::Guild: return OwnClanUnique() != 0;
    default: return true;
    }
}
bool ChatLimits::IsBarredInExile(enum_ChatType channel) {
    return Game().MyMapIndex == KnownMap::Exile && !IsOpenInExile(channel);
}
std::string ChatLimits::Cleaned(const std::string& typed) {
    return GameMain::ProhibitWordsChange(GameMain::RichTextChange(typed));
}

int ChatLimits::Lines() {
    return TextDataHolder::GetTextData_Define().Number("iPapering_LimitCnt", 6);
}
int ChatLimits::SecondsToWait() {
    return TextDataHolder::GetTextData_Define().Number("iPapering_LimitSec", 60);
}
float ChatLimits::SecondsOfLate() {
    return TextDataHolder::GetTextData_Define().Number("fPapering_ReleaseTime", 5.f);
}
int ChatLimits::LevelForAll() {
    return TextDataHolder::GetTextData_Define().Number("iAllChat_LimitLv", 100);
}
