// What players say to each other, and the orders of operators.
#include "server/social/Chat.h"
#include "engine/TextTools.h"
#include "game/Settings.h"
#include "protocol/ChatDetail.h"
#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/Social.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Social.h"
#include "server/Feature.h"
#include "server/Player.h"
#include "server/clans/ClanTalk.h"
#include "server/field/FightBook.h"
#include "server/social/Friends.h"
#include "server/social/Parties.h"
#include "tables/ResultCodes.h"

namespace Server {

static constexpr int NotHere = 1; // a result: whoever is to be whispered to isn't in the game

// Places that somebody has told, to which others can go.
struct SharedPlaces {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // as long as the lines in which they stand
    std::set<std::tuple<int, int, uint32_t>> All;            // channel, map and spot
};

// Who was asked for last. The client goes on speaking to him after a lost connection, and asks anew after a sign-in.
struct WhisperTarget {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    uint32_t Unique = 0; // a character; 0 nobody
};

// How a client reads a line's detail, beside the channel.
static uint32_t MarkOf(Hero& author) {
    return author.Of<Villainy>().Step > 0 ? uint32_t{ChatDetail::ByVillain} : 0;
}

// The speaker sees the same line under the other's name.
template <typename Line>
static void Whisper(GameServer& server, Session& session, Line line) {
    Hero& speaker = *session.Playing->Self;
    Session* other = server.SessionOf(speaker.Of<WhisperTarget>().Unique);
    if (!other || other->At != Stage::Playing) {
        SP_Chat_Whisper gone;
        gone.iResult = NotHere;
        return session.Send(gone);
    }
    Hero& listener = *other->Playing->Self;
    const bool isBlocked = Blocks(speaker, listener), blocks = Blocks(listener, speaker);
    if (isBlocked || blocks) {
        SP_Chat refusal; // also of an item, whose record can't say so
        refusal.uDetail = static_cast<uint32_t>(enum_ChatType::Whisper) |
                          (isBlocked ? ChatDetail::BlockedByMe : ChatDetail::BlocksMe);
        refusal.Name = listener.Name;
        refusal.Msg = line.Msg;
        return session.Send(refusal);
    }
    Line own = line;
    own.Name = listener.Name;
    own.uFieldUnique = other->Playing->Id;
    own.uDetail = static_cast<uint32_t>(enum_ChatType::Whisper) | MarkOf(listener);
    session.Send(own);
    line.uDetail |= ChatDetail::Received;
    other->Send(line);
}

// The line goes to all who belong to its channel, the speaker included.
template <typename Line>
static void Spread(GameServer& server, Session& session, int type, Line line) {
    Player& speaker = *session.Playing;
    line.uDetail = static_cast<uint32_t>(type) | MarkOf(*speaker.Self);
    line.uFieldUnique = speaker.Id;
    line.uTime = server.Clock();
    line.Name = speaker.Self->Name;
    switch (static_cast<enum_ChatType>(type)) {
    case enum_ChatType::Normal:
        session.Send(line);
        server.FieldOf(session).TellAbout(speaker.Id, line);
        return;
    case enum_ChatType::Local:
        for (Player* other : server.FieldOf(session).Players()) other->Link.Send(line);
        return;
    case enum_ChatType::Server: return ToServer(server, session.Channel, line);
    case enum_ChatType::Whisper: return Whisper(server, session, line);
    case enum_ChatType::Guild: {
        const auto& clan = speaker.Self->OwnClan;
        if (!clan) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
        for (Session* other : server.Players()) {
            if (other->Channel != session.Channel || other->Playing->Self->OwnClan != clan) continue;
            other->Send(line);
            AnswerInClan(server, *other);
        }
        return;
    }
    case enum_ChatType::Party:
        if (PartyOf(session).Empty()) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
        for (Session* other : Companions(server, session)) other->Send(line);
        return;
    default: return server.Refuse(session, ENUM_ALL_ERROR_FAILED); // the rest is for the server to say
    }
}

// All hear of bosses in the open; those of dungeons are for who is there.
static void TellOfBosses(GameServer& server, Session& session) {
    for (const Field::Arrival& boss : server.FieldOf(session).TakeBosses()) {
        if (session.Playing->Self->Dungeon.Place) continue;
        SP_Chat line;
        const auto channel = static_cast<uint32_t>(enum_ChatType::BossNpc_Appear);
        line.uDetail = channel | static_cast<uint32_t>(boss.Npc) << ChatDetail::NumberFrom;
        line.uTime = server.Clock();
        line._ui32MapIndex = static_cast<uint32_t>(session.Playing->Self->Map);
        line._ui32Position = boss.At.Packed();
        ToServer(server, session.Channel, line);
    }
}
static const EachSecond newsOfBosses(TellOfBosses);

void TellSilence(Session& session) {
    enum Kind { ForATime = 1, ForGood };
    const Silence& silence = session.Playing->Self->Of<Silence>();
    SP_Chat_Lock news;
    news.iChatLockType = silence.IsForGood ? ForGood : ForATime;
    news.u32ChatReleaseTime = silence.EndsAt;
    news._strChatLockComment = silence.Reason;
    session.Send(news);
}
static bool IsSilenced(const GameServer& server, Session& session) {
    const bool isSilenced = session.Playing->Self->Of<Silence>().Holds(server.Clock());
    if (isSilenced) TellSilence(session);
    return isSilenced;
}

static void Chat(GameServer& server, Session& session, const CP_Chat& request) {
    if (IsSilenced(server, session)) return;
    SP_Chat line;
    line.Msg = request.Msg.Text();
    const auto map = server.world.Maps.find(static_cast<int>(request._ui32MapIndex));
    if (map != server.world.Maps.end() && map->second.IsWalkable(Spot::Of(request._ui32Position))) {
        line._ui32Position = request._ui32Position;
        line._ui32MapIndex = request._ui32MapIndex;
        server.Of<SharedPlaces>().All.insert({session.Channel, map->first, request._ui32Position});
    }
    Spread(server, session, request.iType, line);
}

// Everybody can only show what is his own.
static void ChatItem(GameServer& server, Session& session, const CP_CHAT_ITEM& request) {
    if (IsSilenced(server, session)) return;
    const OwnedItem* item = session.Playing->Self->Find(request.stLinkedItem.i64unique);
    if (!item) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    SP_CHAT_ITEM line;
    line.Msg = request.Msg.Text();
    line.stLinkedItem = item->Record();
    Spread(server, session, request.iType, line);
}

// To where somebody has said that he is.
static void ChatWarp(GameServer& server, Session& session, const CP_CHAT_WARP& request) {
    Player& player = *session.Playing;
    const int map = static_cast<int>(request._ui32MapIndex);
    SP_CHAT_WARP answer;
    if (!player.IsAlive() || IsExiled(*player.Self) ||
        !server.Of<SharedPlaces>().All.contains({session.Channel, map, request._ui32Position}))
        answer._i32Result = ENUM_ALL_ERROR_WARP_FAILED_ERROR;
    else if (player.Self->Silver < CP_CHAT_WARP::Price)
        answer._i32Result = ENUM_ALL_ERROR_WARP_MONEY_ERROR;
    session.Send(answer);
    if (answer._i32Result != SUCCESS) return;
    GiveSilver(player, -CP_CHAT_WARP::Price);
    server.LoadMap(session, map, Spot::Of(request._ui32Position));
}

static void FindWhisperTarget(GameServer& server, Session& session, const CP_Chat_Whisper& request) {
    const std::shared_ptr<Hero> hero = server.accounts.Named(session.Channel, request.name.Text());
    SP_Chat_Whisper answer;
    if (!hero || hero == session.Playing->Self)
        answer.iResult = ENUM_ALL_ERROR_NOTE_SEND_USER_NAME;
    else if (!server.SessionOf(hero->Unique))
        answer.iResult = NotHere;
    else {
        session.Playing->Self->Of<WhisperTarget>().Unique = hero->Unique;
        answer.charUnique = hero->Unique;
    }
    session.Send(answer);
}

// What he has in his bag of it; null for nothing. Of one that was enhanced the newer windows send the number, and the
// older ones the kind.
static const OwnedItem* ItemToldOf(Hero& hero, const CP_Chat_System& news) {
    if (enum_SystemMsgType{news.iSystemType} == enum_SystemMsgType::ItemEnchant) {
        const auto number = static_cast<uint32_t>(news.iIndex);
        const auto isMeant = [&](const OwnedItem& one) { return static_cast<uint32_t>(one.Unique) == number; };
        if (const OwnedItem* item = hero.Items.Find(isMeant)) return item;
    }
    return hero.Items.Find([&](const OwnedItem& one) { return one.Index == news.iIndex; });
}
// Who has got something rare has it told to all. Of items only what is in the bag counts.
static void TellOfSuccess(GameServer& server, Session& session, const CP_Chat_System& request) {
    using enum enum_SystemMsgType;
    static const std::set items{ItemMake, ItemGacha, ItemEnchant, ItemGet, ItemTranscendence, ItemGachaBound};
    static const std::set others{EightStornGacha,  EightStornCombine, SinsuGacha,  SinsuCombine, TransformGacha,
                                 TransformCombine, MapaeGacha,        ZodiacGacha, GemGacha};
    Hero& hero = *session.Playing->Self;
    const auto type = enum_SystemMsgType{request.iSystemType};
    SP_Chat_System news;
    news.iSystemType = request.iSystemType;
    news.uIndex = request.iIndex;
    if (type != ItemGet || !hero.HasChosen(Settings::Convenience_ItemPickUpBroadCastHideName)) news.name = hero.Name;
    if (items.contains(type)) {
        const OwnedItem* item = ItemToldOf(hero, request);
        if (!item) return server.Say("{} boasts of {}", session.Account, request.iIndex);
        const bool isEnhanced = type == ItemEnchant || type == ItemTranscendence || type == ItemGachaBound;
        news.uIndex = item->Index;
        news.uVar1 = isEnhanced ? static_cast<uint32_t>(item->Step) : 0;
        news.uVar2 = type == ItemGachaBound;
    } else if (!others.contains(type)) {
        return server.Say("{} boasts of something unknown", session.Account);
    }
    ToServer(server, session.Channel, news);
}

static const Answers<Chat, ChatItem, ChatWarp, TellOfSuccess> requestsWhilePlayingOfChat(Stage::Playing);
static const Answers<FindWhisperTarget> requestsWhileLoadingOfChat(Stage::Loading);

} // namespace Server
