// Dots of the clan, mail, friends, chat, the market and the castle.
#include "ui/settings/BadgeManager_New.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/records/Clans.h"
#include "game/records/Events.h"
#include "protocol/enums/Social.h"
#include "ui/castles/CastleViews.h"
#include "ui/castles/siege/Uicon_Siege.h"
#include "ui/chat/ChatSetting.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/OpenWindows.h"
#include "ui/social/UICon_Friend.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
using Icon = enum_MenuIcon_New;

// One waiting request with iType 1 is enough, so the search ends at the first.
bool HasAllianceRequest() {
    for (const auto& [unique, clan] : Game().dicRequestMunpaData)
        if (clan->iType == 1) return true;
    return false;
}
// Entries stay in the dictionary with the value false, so the values have to be looked at; whether
// it is empty wouldn't tell.
template <typename Key>
bool AnyIsOn(const Dictionary<Key, bool>& flags) {
    for (const auto& [key, isOn] : flags)
        if (isOn) return true;
    return false;
}
} // namespace

// --- The clan

void BadgeManager_New::Update_Munpa(int type, bool IsOn) {
    // Without a clan neither the flags nor the icon change.
    const std::shared_ptr<MunpaInfo> clan = OwnClanInfo();
    if (!clan) return;
    const auto rank = static_cast<MunpaMemberClass>(clan->iClass);
    const bool isMaster = rank == MunpaMemberClass::Master;
    switch (type) {
    case 1:
        // A request to join lights up only for the master and the vice master, but anyone's flag
        // can be put out, whatever the rank is by then.
        if (!IsOn || isMaster || rank == MunpaMemberClass::ViceMaster) _bBadge_Munpa_Request_Join = IsOn;
        break;
    case 2:
        // Switching off looks at the requests again: while one with iType 1 is left, the master's
        // flag stays lit. Switching on does nothing for other ranks.
        if (!IsOn)
            _bBadge_Munpa_Request_Alliance = isMaster && HasAllianceRequest();
        else if (isMaster)
            _bBadge_Munpa_Request_Alliance = true;
        break;
    case 3: _bBadge_Munpa_Need_Attendance = IsOn; break;
    case 4: _bBadge_Munpa_Need_Mission = IsOn; break;
    case 5: _bBadge_Munpa_Donation = IsOn; break;
    default: break;
    }
    News::Tell(Refresh::Badges, enum_UICon::UICon_Munpa);
    // The icon stands for five flags, so it goes out only when the last of them is off.
    OnOffMeNuIcon(Icon::Guild, _bBadge_Munpa_Request_Join || _bBadge_Munpa_Request_Alliance ||
                                   _bBadge_Munpa_Need_Attendance || _bBadge_Munpa_Need_Mission ||
                                   _bBadge_Munpa_Donation);
}

// --- Mail and friends

void BadgeManager_New::Update_Mail(MailTab kind, bool IsOn, bool NeedUpdate) {
    // Each call changes the flag of one tab, while the icon joins both: reading the mail leaves it
    // lit if a note is still marked.
    if (kind == MailTab::Mail) _b_MailBadgeCheck_Mail = IsOn;
    if (kind == MailTab::Note) _b_MailBadgeCheck_Note = IsOn;
    if (NeedUpdate) News::Tell(Refresh::Badges, enum_UICon::UICon_Mail);
    OnOffMeNuIcon(Icon::Mail, _b_MailBadgeCheck_Note || _b_MailBadgeCheck_Mail);
}

void BadgeManager_New::Update_Friend() {
    OnOffMeNuIcon(Icon::Friend, !Game().dic_FriendAccept_New.Empty());
    if (const auto window = UIManager::instance->Find<UICon_Friend>(enum_UICon::UICon_Friend)) window->Badge_Update();
}

// --- Chat

void BadgeManager_New::Update_Chat(int type) {
    using enum enum_ChatType;
    const auto channel = static_cast<enum_ChatType>(type);
    // The current setting counts only while the chat window is active; otherwise no channel is
    // taken as seen.
    const std::shared_ptr<ChatSetting> shown =
        UIManager::instance->CheckUIActive(enum_UICon::UICon_Chat) ? UICon_Chat::S_CurSetting() : nullptr;
    const bool isSeen = shown && shown->Shows(channel);
    // Only these three channels can be marked as new. For the others the flag is written as false.
    const bool isNew = !isSeen && (channel == Whisper || channel == GwangSalJaAlram || channel == Monkey);
    // Written in both cases, so a message that the player sees at once also clears an older mark
    // of its channel.
    _Dic_ChatType_Onoff.Set(channel, isNew);
    if (isNew)
        if (const auto window = UIManager::instance->Find<UICon_Chat>(enum_UICon::UICon_Chat)) window->CheckBadge();
    OnOffMeNuIcon(Icon::Chat, AnyIsOn(_Dic_ChatType_Onoff));
}

// Clears the marks of the channels that are shown and leaves the rest. If two channels are marked
// and one of them is shown, the icon stays lit for the other.
void BadgeManager_New::Update_Chat_Off(const Dictionary<enum_ChatType, bool>& Dic_ChatType_Onoff) {
    for (const auto& [channel, isShown] : Dic_ChatType_Onoff) {
        bool& isNew = _Dic_ChatType_Onoff.Ensure(channel);
        if (isShown) isNew = false;
    }
    News::Tell(Refresh::Badges, enum_UICon::UICon_Chat);
    OnOffMeNuIcon(Icon::Chat, AnyIsOn(_Dic_ChatType_Onoff));
}

// --- The market

void BadgeManager_New::Update_Exchange_Off(ZoneTab zoneTab) {
    (zoneTab == ZoneTab::World ? _bIsHasTradeSellResult_World : _bIsHasTradeSellResult_Local) = false;
    // One tab alone can't put the icon out while the other still has a result of a sale.
    if (!_bIsHasTradeSellResult_Local && !_bIsHasTradeSellResult_World) OnOffMeNuIcon(Icon::Exchange, false);
}

void BadgeManager_New::Change_Trade_State(bool IsOn) {
    OnOffMeNuIcon(Icon::Exchange, IsOn);
}

// --- The character, those who are new or have come back, the castle

void BadgeManager_New::Update_CharInfo() {
    // The dot on the main screen and the one in the menu follow the same points, so they always
    // agree.
    const bool hasPoints = Game()._PlayData->_Stat.BonusStatPoint() > 0;
    ShowPart(_obj_Badge_CharInfo, hasPoints);
    ShowPart(_obj_Badge_Menu_CharInfo, hasPoints);
}

// Sets the mark of the event for the first days: it is on while a day has been reached whose
// reward isn't taken. Without the event nothing waits and the mark goes off.
void BadgeManager_New::CheckFirstDays(bool NeedUpdate) {
    constexpr int Days = 7;
    const auto event = Game().dic_Event.Get(enum_EventData::NewOrReturnMemberAttend);
    // Whoever has come back and doesn't take part yet can take the first day, too.
    const uint32_t waiting = event ? std::max(event->dwProgressInfo, 1u) & ~event->dwRewardInfo : 0;
    // Bit 0 is the first day, and the mask 0x7F keeps the seven days. With progress 0b111 and
    // rewards 0b011, waiting is 0b100, so the third day lights the mark. Progress 0 is raised to
    // 1, which leaves the first day waiting until its bit is set in the rewards.
    Button_Tab.Set(enum_EventData::NewOrReturnMemberAttend, (waiting & ((1u << Days) - 1)) != 0);
    if (NeedUpdate) News::Tell(Refresh::Badges, enum_UICon::UICon_Event);
}

void BadgeManager_New::Update_Castle(bool IsOn) {
    // While the castle views are off the icon stays dark, whatever IsOn says, and the siege window
    // isn't touched.
    if (CastleViews::AreOff()) return OnOffMeNuIcon(Icon::Castle, false);
    OnOffMeNuIcon(Icon::Castle, IsOn);
    if (const auto window = Opened<Uicon_Siege>(enum_UICon::UICon_Siege)) window->TabClick(0);
}
