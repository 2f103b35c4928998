// The chat: what players say, show and announce in it.
#include "server/social/Chat.h"
#include "engine/TextTools.h"
#include "game/Settings.h"
#include "protocol/ChatChannels.h"
#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/PackedDetails.h"
#include "protocol/Social.h"
#include "protocol/enums/Clans.h"
#include "server/Feature.h"
#include "server/Player.h"
#include "server/field/Villains.h"
#include "server/field/Ways.h"
#include "server/social/Friends.h"
#include "server/social/Parties.h"
#include "server/social/People.h"
#include "tables/ResultCodes.h"

namespace Server {

// Places that players have shared in the chat. Others can go there for a price.
struct SharedPlaces {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // like the lines of the chat that contain them
    std::set<std::tuple<int, int, uint32_t>> All;            // server of the list, map, and packed tile
};

// The player to whom somebody whispers. The client asks for him once, and goes on whispering to him after a lost
// connection; after a new sign-in it asks again.
struct WhisperTarget {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    uint32_t Unique = 0; // the character's number; 0 for nobody
};

std::string Typed(std::string_view words) {
    return std::string(words);
}

// The marks that a line gets for its author.
static uint32_t MarkOf(const Hero& author) {
    return author.Of<Villainy>().IsVillain() ? uint32_t{ChatDetail::ByVillain} : 0;
}

// Tells the speaker when this player doesn't hear whispers now, both when he chooses him and when he has written a
// line; null for nobody. True: he was told.
static bool TellIfAway(const GameServer& server, Session& speaker, const Hero* listener) {
    if (listener && IsThereForOthers(server, *listener)) return false;
    SP_Chat_Whisper gone;
    speaker.Send(gone, gone.NotHere);
    return true;
}

// Sends a whisper to the other player, and a copy to the speaker, which has the other's name on it. Whom nobody plays
// only listens.
template <typename Line>
static void Whisper(GameServer& server, Session& session, Line line) {
    Hero& speaker = *session.Playing->Self;
    const uint32_t target = speaker.Of<WhisperTarget>().Unique;
    Session* const other = server.SessionOf(target);
    const bool isLoading = other && other->At != Stage::Playing;
    const auto found = isLoading ? nullptr : SomebodyNumbered(server, speaker, target);
    if (TellIfAway(server, session, found.get())) return;
    const Hero& listener = *found;
    if (const Refusal* refusal = WhyNotReach(speaker, listener)) {
        SP_Chat refused; // used for shown items as well, since their record has no place for a refusal
        refused.uDetail = static_cast<uint32_t>(enum_ChatType::Whisper) | refusal->Whisper;
        refused.Name = listener.Name;
        refused.Msg = line.Msg;
        return session.Send(refused);
    }
    Line own = line;
    own.Name = listener.Name;
    own.uFieldUnique = other ? other->Playing->Id : 0;
    own.uDetail = static_cast<uint32_t>(enum_ChatType::Whisper) | MarkOf(listener);
    session.Send(own);
    line.uDetail |= ChatDetail::Received;
    if (other) other->Send(line);
}

// Sends a line to everybody who can hear its channel, including the speaker.
template <typename Line>
static void Spread(GameServer& server, Session& session, int type, Line line) {
    Player& speaker = *session.Playing;
    line.uDetail = static_cast<uint32_t>(type) | MarkOf(*speaker.Self);
    line.uFieldUnique = speaker.Id;
    line.uTime = server.Clock();
    line.Name = speaker.Self->Name;
    switch (ChatChannelOf(static_cast<enum_ChatType>(type)).Reach) {
    case ChatReach::Nearby:
        session.Send(line);
        server.FieldOf(session).TellAbout(speaker.Id, line);
        return;
    case ChatReach::Map:
        for (Player* other : server.FieldOf(session).Players()) other->Link.Send(line);
        return;
    case ChatReach::Server: return ToServer(server, session.Channel, line);
    case ChatReach::OnePlayer: return Whisper(server, session, line);
    case ChatReach::Clan: {
        const auto& clan = speaker.Self->OwnClan;
        if (!clan) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
        for (Session* other : server.Players()) {
            if (other->Channel != session.Channel || other->Playing->Self->OwnClan != clan) continue;
            other->Send(line);
        }
        return;
    }
    case ChatReach::Party:
        if (PartyOf(session).Empty()) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
        for (Session* other : PlayingMembers(server, session)) other->Send(line);
        return;
    case ChatReach::NotWritten:
    case ChatReach::Nobody: return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    }
}

// Announces bosses that have appeared. Those of dungeons aren't announced to the whole server.
static void TellOfBosses(GameServer& server, Session& session) {
    for (const Field::Arrival& boss : server.FieldOf(session).TakeBosses()) {
        if (session.Playing->Self->Dungeon.Place) continue;
        SP_Chat line;
        line.uDetail = static_cast<uint32_t>(enum_ChatType::BossNpc_Appear) | ChatDetail::Boss.Of(boss.Npc);
        line.uTime = server.Clock();
        line._ui32MapIndex = static_cast<uint32_t>(session.Playing->Self->Map);
        line._ui32Position = boss.At.Packed();
        ToServer(server, session.Channel, line);
    }
}
static const EachSecond newsOfBosses(TellOfBosses);

void TellSilence(Session& session) {
    const Ban& silence = session.Playing->Self->Of<Silence>().Given;
    SP_Chat_Lock news;
    news.iChatLockType = silence.IsForGood ? news.ForGood : news.ForATime;
    news.u32ChatReleaseTime = silence.EndsAt;
    news._strChatLockComment = silence.Reason;
    session.Send(news);
}
static bool TellIfSilenced(const GameServer& server, Session& session) {
    const bool isSilenced = session.Playing->Self->Of<Silence>().Given.Holds(server.Clock());
    if (isSilenced) TellSilence(session);
    return isSilenced;
}

static void Chat(GameServer& server, Session& session, const CP_Chat& request) {
    if (TellIfSilenced(server, session)) return;
    SP_Chat line;
    line.Msg = Typed(request.Msg.Text());
    const auto map = server.world.Maps.find(static_cast<int>(request._ui32MapIndex));
    const Spot place = Spot::Of(request._ui32Position);
    if (map != server.world.Maps.end() && map->second.IsWalkable(place) && map->second.AllowsWarps(place)) {
        line._ui32Position = request._ui32Position;
        line._ui32MapIndex = request._ui32MapIndex;
        server.Of<SharedPlaces>().All.insert({session.Channel, map->first, request._ui32Position});
    }
    Spread(server, session, request.iType, line);
}

// Shows an item in the chat. Players can only show items from their own bag.
static void ChatItem(GameServer& server, Session& session, const CP_CHAT_ITEM& request) {
    if (TellIfSilenced(server, session)) return;
    const OwnedItem* item = session.Playing->Self->Find(request.stLinkedItem.i64unique);
    if (!item) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    SP_CHAT_ITEM line;
    line.Msg = Typed(request.Msg.Text());
    line.stLinkedItem = item->Record();
    Spread(server, session, request.iType, line);
}

// Takes a player to a place that somebody has shared in the chat.
static void ChatWarp(GameServer& server, Session& session, const CP_CHAT_WARP& request) {
    Player& player = *session.Playing;
    const int map = static_cast<int>(request._ui32MapIndex);
    SP_CHAT_WARP answer;
    if (!MayBeLed(player, server.world) ||
        !server.Of<SharedPlaces>().All.contains({session.Channel, map, request._ui32Position}))
        answer._i32Result = ENUM_ALL_ERROR_WARP_FAILED_ERROR;
    else if (!CanPay(*player.Self, Currency::Silver, CP_CHAT_WARP::Price))
        answer._i32Result = ENUM_ALL_ERROR_WARP_MONEY_ERROR;
    session.Send(answer);
    if (answer._i32Result != SUCCESS) return;
    Pay(player, Currency::Silver, CP_CHAT_WARP::Price);
    server.LoadMap(session, map, Spot::Of(request._ui32Position));
}

static void FindWhisperTarget(GameServer& server, Session& session, const CP_Chat_Whisper& request) {
    const std::shared_ptr<Hero> hero = SomebodyNamed(server, *session.Playing->Self, request.name.Text());
    SP_Chat_Whisper answer;
    if (!hero || hero == session.Playing->Self) return session.Send(answer, ENUM_ALL_ERROR_NOTE_SEND_USER_NAME);
    if (TellIfAway(server, session, hero.get())) return;
    session.Playing->Self->Of<WhisperTarget>().Unique = hero->Unique;
    answer.charUnique = hero->Unique;
    session.Send(answer);
}

// The item in the hero's bag that an announcement is about; null if he doesn't have it. Clients name an enhanced item
// by its number, and others by their kind and step.
static const OwnedItem* ItemToldOf(Hero& hero, const CP_Chat_System& news) {
    if (enum_SystemMsgType{news.iSystemType} == enum_SystemMsgType::ItemEnchant) {
        const auto number = static_cast<uint32_t>(news.iIndex);
        return hero.Items.Find([&](const OwnedItem& one) { return static_cast<uint32_t>(one.Unique) == number; });
    }
    const auto isOfKind = [&](const OwnedItem& one) { return one.Index == news.iIndex; };
    const OwnedItem* sameStep =
        hero.Items.Find([&](const OwnedItem& one) { return isOfKind(one) && one.Step == news.iUp; });
    return sameStep ? sameStep : hero.Items.Find(isOfKind);
}
// What an announcement is about: an item, one whose step is told as well, or a guardian, a stone and the like, which
// aren't in the bag. Players announce nothing else.
enum class Boast { Item, EnhancedItem, Other };
static std::optional<Boast> BoastIn(enum_SystemMsgType type) {
    using enum enum_SystemMsgType;
    using enum Boast;
    static const std::map<enum_SystemMsgType, Boast> boasts{{ItemMake, Item},
                                                            {ItemGacha, Item},
                                                            {ItemGet, Item},
                                                            {ItemEnchant, EnhancedItem},
                                                            {ItemTranscendence, EnhancedItem},
                                                            {ItemGachaBound, EnhancedItem},
                                                            {EightStornGacha, Other},
                                                            {EightStornCombine, Other},
                                                            {SinsuGacha, Other},
                                                            {SinsuCombine, Other},
                                                            {TransformGacha, Other},
                                                            {TransformCombine, Other},
                                                            {MapaeGacha, Other},
                                                            {ZodiacGacha, Other},
                                                            {GemGacha, Other},
                                                            {EmblemGacha, Other}};
    const auto found = boasts.find(type);
    return found == boasts.end() ? std::nullopt : std::optional(found->second);
}
// Tells his whole server of a player's luck.
static void TellOfLuck(const GameServer& server, const Session& lucky, SP_Chat_System news) {
    const Hero& hero = *lucky.Playing->Self;
    const bool isPickedUp = enum_SystemMsgType{news.iSystemType} == enum_SystemMsgType::ItemGet;
    const bool hidesName = isPickedUp && hero.HasSet(Settings::Convenience_ItemPickUpBroadCastHideName);
    if (!hidesName) news.name = hero.Name;
    // Who picks something up has been told so already.
    for (Session* each : server.Players())
        if (each->Channel == lucky.Channel && (each != &lucky || !isPickedUp)) each->Send(news);
}
// Announces that a player has got something rare. The client asks for it; the server only checks that an announced item
// is in his bag.
static void TellOfSuccess(GameServer& server, Session& session, const CP_Chat_System& request) {
    const auto type = enum_SystemMsgType{request.iSystemType};
    SP_Chat_System news;
    news.iSystemType = request.iSystemType;
    news.uIndex = request.iIndex;
    const std::optional<Boast> boast = BoastIn(type);
    if (!boast) return server.Say(session, "boasts of something unknown");
    if (*boast != Boast::Other) {
        const OwnedItem* item = ItemToldOf(*session.Playing->Self, request);
        if (!item) return server.Say(session, "boasts of {}", request.iIndex);
        news.uIndex = item->Index;
        news.uVar1 = *boast == Boast::EnhancedItem ? static_cast<uint32_t>(item->Step) : 0;
        news.uVar2 = type == enum_SystemMsgType::ItemGachaBound;
    }
    TellOfLuck(server, session, news);
}

static const Answers<Chat, ChatItem, ChatWarp, TellOfSuccess> requestsWhilePlayingOfChat(Stage::Playing);
static const Answers<FindWhisperTarget> requestsWhileLoadingOfChat(Stage::Loading);

} // namespace Server
