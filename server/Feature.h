// Each feature of the game has a file of its own, in the folder of its topic. What answers a request is a plain
// function, and what a character has of the feature is a plain struct:
//
//     struct Fortunes {
//         std::array<int, 6> Drawn{};
//     };
//     static void Draw(GameServer& server, Session& session, const CP_FORTUNE& request) {
//         Fortunes& own = session.Playing->Self->Of<Fortunes>();
//         ...
//         session.Send(answer);
//     }
//     static const Answers<Draw, Lock> fortunes(Stage::Playing);
//     static const Greeting greeting(TellFortunes); // what a client must know whenever it comes into a map
//     static const EachSecond fading(Fade);         // what goes on while somebody plays
//     static const EachRise better(Improve);        // what a higher level brings
//     static const EachSignOut farewell(End);       // what ends when somebody leaves the game
//
// What belongs to many players at once, such as a battle, goes on once for all of them: EachSecondForAll.
//
// An error in an answer, in what goes on with time or in what ends, ends only that call, and the log tells of it.
//
// What a feature keeps of a character is saved and outlives the server, unless its struct says otherwise: see
// Keeping.h. No other file has to be changed for a new feature.
#pragma once

#include "server/Called.h"
#include "server/GameServer.h"
#include "server/items/Bag.h"
#include "tables/ResultCodes.h"

namespace Server {

// The functions that answer requests. Each one answers the request that it takes as its last parameter.
template <auto... Functions>
class Answers {
public:
    explicit Answers(Stage least) { (Add(least, std::integral_constant<decltype(Functions), Functions>()), ...); }

private:
    template <typename Record, auto Function>
    static void Add(Stage least, std::integral_constant<void (*)(GameServer&, Session&, const Record&), Function>) {
        GameServer::Answer(Record::ProtocolId, least,
                           [](GameServer& server, Session& session, const SIOCPPacket& request) {
                               Function(server, session, static_cast<const Record&>(request));
                           });
    }
    template <typename Record, auto Method>
    static void Add(Stage least, std::integral_constant<void (GameServer::*)(Session&, const Record&), Method>) {
        GameServer::Answer(Record::ProtocolId, least,
                           [](GameServer& server, Session& session, const SIOCPPacket& request) {
                               (server.*Method)(session, static_cast<const Record&>(request));
                           });
    }
};

// Called for each player who comes into a map.
class Greeting : public Called<Greeting, GameServer&, Session&> {
public:
    using Called::Called;
};

// Called for each player who comes into the game, before his client is told anything of the character.
class EachSignIn : public Called<EachSignIn, Hero&, const World&> {
public:
    using Called::Called;
};

// Called for each character that leaves the game, also when its connection is lost, which Accounts::IsInPlay tells.
// SessionOf doesn't find it any more.
class EachSignOut : public Called<EachSignOut, GameServer&, Hero&> {
public:
    using Called::Called;
};

// Adds to the record that tells the client of a player who comes into the game of its own character.
class OwnPart : public Called<OwnPart, Hero&, const World&, SP_MyCharacterInfo_New&> {
public:
    using Called::Called;
};
// The same for the second record, which follows it.
class OwnSubPart : public Called<OwnSubPart, Hero&, SP_MYCHARACTERINFO_SUB&> {
public:
    using Called::Called;
};

// Called for each player who comes into the game, for what his client must know before it loads a map. It knows its own
// character by then.
class FirstGreeting : public Called<FirstGreeting, GameServer&, Session&> {
public:
    using Called::Called;
};

// Called once a second for each player in the game.
class EachSecond : public Called<EachSecond, GameServer&, Session&> {
public:
    using Called::Called;
};

// Called once a second for all players together, before EachSecond, also while nobody plays.
class EachSecondForAll : public Called<EachSecondForAll, GameServer&> {
public:
    using Called::Called;
};

// Called for each player who reaches a higher level.
class EachRise : public Called<EachRise, GameServer&, Player&> {
public:
    using Called::Called;
};

} // namespace Server
