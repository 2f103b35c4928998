/*
 * Decides whether the player can write in a channel and how much. The reach that ChatChannelOf
 * gives for a channel says whether a party or a clan is needed for it; WhyNotWriteIn builds on
 * WhyNobodyHears and adds the channels that nobody writes in. The numbers are asked of the table
 * of defines at each call, with a value here for when it has none.
 */
#include "game/rules/ChatLimits.h"

#include "game/GameMain.h"
#include "protocol/ChatChannels.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/Hud.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/TextData_ErrorMsg.h"
#include "world/field/FieldObjectManage.h"

const ChatLimits::NobodyHears* ChatLimits::WhyNobodyHears(enum_ChatType channel) {
    // Both sets of keys are made once and last as long as the program, so callers may keep the
    // pointer and mustn't free it.
    static const NobodyHears withoutParty{"UI.CHAT.ERROR.NotJoinParty.1", KeyOfRefusal(ENUM_ALL_ERROR_PLAYER_NOT_PARTY),
                                          "UI.CHAT.ERROR.NotJoinParty.2", "ChattingUIContainer.SendSelect.1045.78"};
    static const NobodyHears withoutClan{"UI.CHAT.ERROR.NotJoinBangPa.1", KeyOfRefusal(ENUM_ALL_ERROR_MUNPA_ERROR_FREE),
                                         "UI.CHAT.ERROR.NotJoinBangPa.2", "ChattingUIContainer.SendSelect.1036.78"};
    switch (ChatChannelOf(channel).Reach) {
    case ChatReach::Party: return Game().PartyState_ == PartyState::None ? &withoutParty : nullptr;
    case ChatReach::Clan: return OwnClanUnique() == 0 ? &withoutClan : nullptr;
    // Null here only means that no party or clan is lacking. Channels that can't be written in
    // also end up here, so WhyNotWriteIn has to test for them itself, before it asks.
    default: return nullptr;
    }
}
const char* ChatLimits::WhyNotWriteIn(enum_ChatType channel) {
    const ChatReach reach = ChatChannelOf(channel).Reach;
    if (reach == ChatReach::Nobody || reach == ChatReach::NotWritten) return "SYSTEM.ERROR.Wait.2";
    const NobodyHears* why = WhyNobodyHears(channel);
    return why ? why->Writing : nullptr;
}
int ChatLimits::LevelForAll() {
    return TextDataHolder::GetTextData_Define().Number("iAllChat_LimitLv", 100);
}
bool ChatLimits::IsBarredInExile(enum_ChatType channel) {
    return Game().MyMapIndex == KnownMap::Exile && !ChatChannelOf(channel).IsOpenInExile;
}
std::string ChatLimits::Cleaned(const std::string& typed) {
    // Markup goes first, so that a prohibited word with tags between its letters is whole again
    // when the words are looked for.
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
