/*
 * Keeps one waiting flag per chat channel in Waiting, which the dot on the chat button asks
 * through HasAny. The listener on LineCame passes the channel of each line to Update_Chat, which
 * sets or clears its flag. Update_Chat_Off clears the flags of channels that are now shown.
 */
#include "ui/chat/UnreadChat.h"

#include "game/state/Waiting.h"
#include "protocol/enums/Social.h"
#include "ui/chat/ChatSetting.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MenuDot.h"

static constexpr enum_UICon OfChat = enum_UICon::UICon_Chat;

static const MenuDot chatDot{{.Places = {&BadgeManager_New::_obj_Badge_Chat}, .Window = OfChat, .IsLit = [] {
                                  return Waiting::HasAny(OfChat);
                              }}};

static const int linesWaitToBeRead =
    ChatLines::LineCame.Add([](int, enum_ChatType channel) { UnreadChat::Update_Chat(channel); });

void UnreadChat::Update_Chat(enum_ChatType channel) {
    using enum enum_ChatType;
    if (channel != Whisper && channel != GwangSalJaAlram && channel != Monkey) return;
    const std::shared_ptr<ChatSetting> shown =
        UIManager::instance->CheckUIActive(OfChat) ? UICon_Chat::S_CurSetting() : nullptr;
    // The flag is written either way, so a whisper that comes while the open chat shows whispers
    // also clears older unread ones.
    Waiting::Set(OfChat, channel, !shown || !shown->Shows(channel));
}
void UnreadChat::Update_Chat_Off(const Dictionary<enum_ChatType, bool>& shown) {
    for (const auto& [channel, isShown] : shown)
        if (isShown && IsIn(channel)) Waiting::Set(OfChat, channel, false);
    News::Tell(Refresh::Badges, OfChat); // the filter has changed, so the dots of the tabs change, too
}
bool UnreadChat::IsIn(enum_ChatType channel) {
    return Waiting::Has(OfChat, channel);
}
