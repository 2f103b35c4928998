// Chat lines, and answers to the player's requests about the chat.
#include "engine/DateTime.h"
#include "engine/TextTools.h"
#include "game/GameScreen.h"
#include "game/Localization.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/SocialRecords.h"
#include "game/state/OperatorModes.h"
#include "game/texts/BanText.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/social/SocialPackets.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/ChatChannels.h"
#include "protocol/PackedDetails.h"
#include "protocol/PackedValues.h"
#include "protocol/Social.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/chat/Chat_Hrf_Data.h"
#include "ui/chat/TellInChat.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/chat/Whispers.h"
#include "ui/framework/UIManager.h"
#include "world/Character.h"
#include "world/field/FieldObjectManage.h"

using Channel = enum_ChatType;

namespace {
// Called by OnChat in place of adding a chat line: the name goes through PlayerText and then
// replaces <USER_NAME> in the translated sentence.
void TellOfKiller(const std::string& name) {
    GameScreen::Toast(GameMain::GetTranslationFile("UI.GWANGSAL.APPEAR", "<USER_NAME>", PlayerText(name)));
}
} // namespace

// --- Lines

// Lines of the normal channel come from somebody in the field, who gets a speech bubble. Adds his name. False if the
// line isn't shown.
static bool Speak(ChatLine& line) {
    // The speaker may have left the field, or never been in it; his line is then dropped without a
    // log entry.
    const Ref<Clickable> object = Game()._FieldObjectManage->liveFieldDic.Get(line.Speaker);
    if (!object) return false;
    // Not everything in the field that can be clicked is a Character, so the cast can give null.
    // Such a speaker is logged, since he has no name to show.
    const Ref<Character> speaker = object.As<Character>();
    if (!speaker) {
        Log::Error("Unknown Chat : {}", line.Speaker);
        return false;
    }
    // The name comes from the field and not from the packet. OnChat's own check for blocked
    // players ran before it was known, so the check is repeated on the next line.
    line.Author = speaker->GetName();
    if (Game().IsBlockedPlayer(line.Author)) return false;
    // Only the words of NPCs keep their markup; those of other speakers go through TypedText.
    if (speaker->myType != CharacterType::NPC) line.Text = TypedText(line.Text);
    // On this map there is no bubble, but the line still reaches the chat window, because the
    // result stays true.
    if (!IsOnMap(enum_MapType::LawnesslessDungeon)) speaker->OnSpeechBubble(line.Text);
    return true;
}

// The channel in which the windows show a line.
static Channel ShownIn(Channel channel) {
    // Changes only where a line is shown. OnChat decides by the line's own channel and calls this
    // at the end, so a Monkey line appears in Normal without passing through Speak.
    switch (channel) {
    case Channel::Monkey: return Channel::Normal;
    case Channel::BossNpc_Appear: return Channel::BroadCast;
    default: return channel;
    }
}
// The common end for lines of players, lines with items and notices. It works on a copy, because
// Speak and TypedText change the author and the text.
void SocialPackets::OnChat(const ChatLine& told) {
    ChatLine line = told;
    // Comes before everything else, so in this mode notices and the toast about a killer are left
    // out too.
    if (Game().bOperator[OperatorMode::WithoutNames]) return;
    const bool followsFight = line.Channel == Channel::Monkey; // such words are shown, whoever says them
    // Checks the author that the packet names. Lines of the Normal channel get their author only
    // in Speak, which checks again.
    if (Game().IsBlockedPlayer(line.Author) && !followsFight) return;
    if (line.Channel == Channel::GwangSalJaAlram) return TellOfKiller(line.Author);
    if (line.Channel == Channel::Normal) {
        // Speak has already treated the text, which is why the branch for other channels written
        // by players is an alternative and not a further step.
        if (!Speak(line)) return;
    } else if (IsWrittenByPlayers(line.Channel)) {
        line.Text = TypedText(line.Text); // markup that players write is shown as plain text
    }
    AddChatLine({.i32type = ShownIn(line.Channel),
                 .i32pcindex = line.Model,
                 .name = line.Author,
                 .chat = line.Text,
                 .unique = line.Speaker,
                 .hrefDatakey = line.Link,
                 .iSendOrRecv = line.IsReceived,
                 ._IsVillain = line.IsByVillain});
}

void SocialPackets::ReceiveChat(const SP_Chat& packet) {
    OnChat_With_Pos(packet);
}

static std::string ForLog(const SP_Chat& packet) {
    return fmt::format("채팅 메세지 detail : {} / unique : {} / name : {} / ui32_MapIndex : {} / ui32_Pos : {}",
                       uint32_t{packet.uDetail}, uint32_t{packet.uFieldUnique}, std::string(packet.Name),
                       uint32_t{packet._ui32MapIndex}, uint32_t{packet._ui32Position});
}
// The map that a line names; null if there is no such place, which is logged.
static std::shared_ptr<MapInfo> MapOf(const SP_Chat& packet) {
    // Two checks follow, since the map's index can be right while the tile lies in none of its
    // inner maps. Each failure is logged with the whole line.
    const std::shared_ptr<MapInfo> map = Game().mapManage->GetMapInfo(static_cast<int>(packet._ui32MapIndex));
    if (!map) {
        Log::Error("없는 맵인덱스 사용 하는 {}", ForLog(packet));
        return nullptr;
    }
    // Map index and position are separate numbers in the packet; the position holds the tile in
    // packed form.
    const Int3 tile = PackedValues::TileOf(packet._ui32Position);
    if (!map->InnerMapAt(tile)) {
        Log::Error("없는 맵 번호 사용 하는 {} / InnerMapIndex : {}", ForLog(packet), map->NumberAt(tile));
        return nullptr;
    }
    return map;
}
static std::string BossComes(const std::string& place, const std::string& boss) {
    const auto white = [](const std::string& part) { return TextColours::RichTextColor(enum_TextColor::White, part); };
    // The sentence is put together as place, words, boss, words. Only the two names are made white
    // here; the words between and after them come from the translation.
    return UICon_Chat::GetRichText(
        Channel::BroadCast, white(place) + GameMain::GetAutoTranslate("NetworkProcess.OnChat_With_Pos.791.125") +
                                white(boss) + GameMain::GetAutoTranslate("NetworkProcess.OnChat_With_Pos.791.210"));
}
// Shows the same red text twice: as a toast, which passes, and as a line of the System channel.
// OnChat_With_Pos then drops the whisper itself.
static void TellWhisperIsBlocked(const char* why) {
    const std::string refusal = TextColours::RichTextColor(enum_TextColor::Red, Words(why));
    GameScreen::Toast(refusal);
    TellInChat(Channel::System, refusal);
}

// Adds the place that a line names: where a boss appears, or a place that the reader can warp to. False if there is no
// such place or boss; the line is then logged.
static bool AddPlace(SocialPackets& process, const SP_Chat& packet, ChatLine& line) {
    const std::shared_ptr<MapInfo> map = MapOf(packet);
    if (!map) return false;
    if (line.Channel != Channel::BossNpc_Appear) {
        // The link is 0 if the player can't warp there. That isn't a failure: the line is still
        // shown, but without a link.
        line.Link = process.OnChat_HrfAdd_Warp(packet.Name, packet._ui32Position, packet._ui32MapIndex);
        return true;
    }
    // The number of the boss is packed into uDetail, beside the channel and the flags.
    const auto* boss = TextDataHolder::GetTextData_NPCInfo().Find(ChatDetail::Boss.In(packet.uDetail));
    if (!boss) {
        Log::Error("없는  보스인덱스 리젠 되었다는 {}", ForLog(packet));
        return false;
    }
    // Replaces the text and the author that came with the packet, so a boss line with a place
    // shows only the sentence built here.
    line.Text = BossComes(map->NameAt(PackedValues::TileOf(packet._ui32Position)), boss->GetNPCName());
    line.Author = UIManager::instance->GetBaseSystemChatName(enum_SystemChatType::Notice);
    return true;
}

// Reads what all lines of players have, whether they show an item or not.
template <typename Packet>
static ChatLine LineOf(const Packet& packet) {
    // One number holds the channel, the speaker's model and several flags. It is read once, and
    // each part is then taken out of this copy.
    const uint32_t detail = packet.uDetail;
    return {.Channel = Channel{ChatDetail::Channel.In(detail)},
            .Author = packet.Name,
            .Text = packet.Msg,
            .Speaker = packet.uFieldUnique,
            .Model = ChatDetail::Speaker.In(detail),
            .IsReceived = (detail & ChatDetail::Received) != 0,
            .IsByVillain = (detail & ChatDetail::ByVillain) != 0};
}

// Reads the line, adds its place, sorts out blocked whispers and leaves the rest to OnChat. A line
// whose place can't be found is dropped before the other checks.
void SocialPackets::OnChat_With_Pos(const SP_Chat& packet) {
    const auto has = [&packet](uint32_t flag) { return (packet.uDetail & flag) != 0; };
    ChatLine line = LineOf(packet);
    // Both numbers must be set: map 12 with position 0 is an ordinary line without a place.
    const bool hasPlace = packet._ui32MapIndex != 0 && packet._ui32Position != 0;
    if (hasPlace && !AddPlace(*this, packet, line)) return;
    const bool isWhisper = line.Channel == Channel::Whisper;
    // If both flags are set, the player is told only of his own block, because this check comes
    // first.
    if (isWhisper && has(ChatDetail::BlockedByMe)) return TellWhisperIsBlocked("UI.CHAT.ERROR.MSG.9");
    if (isWhisper && has(ChatDetail::BlocksMe)) return TellWhisperIsBlocked("UI.CHAT.ERROR.MSG.10");
    OnChat(line);
}

void SocialPackets::ReceiveChatItem(const SP_CHAT_ITEM& packet) {
    ChatLine line = LineOf(packet);
    // The link must be set before OnChat, which passes it to the window. A key of 0 leaves the
    // line without a link.
    line.Link = OnChat_HrfAdd_Item(packet.stLinkedItem);
    OnChat(line);
}

void SocialPackets::ReceiveChatSystem(const SP_Chat_System& packet) {
    OnChat_System_New(packet);
}

void SocialPackets::ReceiveChatNotice(const SP_Chat_Notice& packet) {
    UIManager& windows = *UIManager::instance;
    // A notice can have more text behind a "|", which is shown only if the player asks for it.
    std::string text, more;
    // The first part that isn't empty becomes the notice, and the others are joined by line
    // breaks. If Say leaves the words as they are, "Pause|At ten|Log out" gives the text "Pause"
    // and, behind it, "At ten" and "Log out" on two lines.
    for (const std::string& line : Split(packet.Msg.Text(), "|")) {
        const std::string said = Localization::Say(line);
        if (text.empty())
            text = said;
        else
            more += (more.empty() ? "" : "\n") + said;
    }
    windows.ShowNoticeOfOperators(text, more);
    // The chat gets only the first part; the rest is handed to the notice window alone.
    OnChat({.Channel = Channel::Notice_ManageMent,
            .Author = windows.GetBaseSystemChatName(enum_SystemChatType::Notice_ManageMent),
            .Text = text,
            .Speaker = packet.uFieldUnique});
}

// --- Links

uint32_t SocialPackets::OnChat_HrfAdd_Item(const ItemInfo_New& stLinkedItem) {
    const ItemLiveData_New item(stLinkedItem);
    const uint32_t key = Chat_Hrf_Data::MakeRandomKey(enum_HrfType::Item_Base);
    // 0 stands for "no link", so nothing is stored under it.
    if (key == 0) return 0;
    // An item with its own unique number is kept with all its data. Without one there is only a
    // kind of item, described by its index, whether it is bound, and its reinforcement.
    UIManager::instance->dic_Chat_Hrf_Data_item.Set(
        key, stLinkedItem.i64unique != 0
                 ? std::make_shared<Chat_Hrf_Data_item>(item, key)
                 : std::make_shared<Chat_Hrf_Data_item>(stLinkedItem.iIndex, stLinkedItem._i32BoundType != 0,
                                                        item.reinforcement, key));
    return key;
}

uint32_t SocialPackets::OnChat_HrfAdd_Warp(const std::string& PcName, uint32_t _ui32Position, uint32_t _ui32MapIndex) {
    // Lines without a place end here, with 0 for "no link".
    if (_ui32MapIndex == 0 || _ui32Position == 0) return 0;
    const uint32_t key = Chat_Hrf_Data::MakeRandomKey(enum_HrfType::PCWarp);
    const Int3 tile = PackedValues::TileOf(_ui32Position);
    const auto link = std::make_shared<Chat_Hrf_Data_PCWarp>(PcName, tile, static_cast<int>(_ui32MapIndex), key);
    // The link is built first, because it is what can tell whether its place allows warping. If
    // not, it is discarded and never gets into the dictionary.
    if (!link->IsCanWarpPlace()) {
        Log::Warning("워프 불가능한 지역 요청? / {} / {} / {} / {} / {}", PcName, link->_i32TileX, link->_i32TileY,
                     _ui32MapIndex, _ui32Position);
        return 0;
    }
    // Stored under the same key that is returned, so that the chat line can find it again.
    if (key != 0) UIManager::instance->dic_Chat_Hrf_Data_PCWarp.Set(key, link);
    return key;
}

// --- Answers to requests

void SocialPackets::ReceiveChatWhisper(const SP_Chat_Whisper& packet) {
    Whispers::Begin(packet.iResult, packet.charUnique, Game().whisperName);
}

void SocialPackets::ReceiveChatWarp(const SP_CHAT_WARP& packet) {
    // Only a refusal is told; a warp that was accepted needs nothing more here.
    TellIfRefused(packet._i32Result);
}

void SocialPackets::ReceiveChatLock(const SP_Chat_Lock& packet) {
    // Looks for words made for this type of lock: type 2 asks for "SYSTEM.BAN.CHAT_2". If there
    // are none, the general text is used.
    const std::string* ofType = Localization::Find(fmt::format("SYSTEM.BAN.CHAT_{}", packet.iChatLockType));
    const std::string what = ofType ? *ofType : Words("SYSTEM.BAN.CHAT");
    // The release time is read only for a lock that has an end; other types are described as
    // lasting for ever.
    const std::string until =
        packet.iChatLockType == packet.ForATime ? DateTimeText(packet.u32ChatReleaseTime) : Words("SYSTEM.BAN_ETERNAL");
    // The answer is only logged, since the window informs and offers no choice.
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::OneBtn,
                                          [](bool confirm) { Log::Info("ChatLock : {}", ToText(confirm)); },
                                          {.Content = what, .Notes = BanText(packet._strChatLockComment, until)});
}

static const Receives<&SocialPackets::ReceiveChat, &SocialPackets::ReceiveChatItem, &SocialPackets::ReceiveChatSystem,
                      &SocialPackets::ReceiveChatNotice, &SocialPackets::ReceiveChatWhisper,
                      &SocialPackets::ReceiveChatWarp, &SocialPackets::ReceiveChatLock>
    chatLinesMessages;
