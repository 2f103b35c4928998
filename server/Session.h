// One connection of a client: cuts its stream into requests, checks their form and sends the answers.
#pragma once

#include "protocol/PacketRecord.h"

#include <deque>

namespace Server {

class GameServer;
struct Connection;
struct Hero;
struct Player;

// How far the client has come; requests before their time are refused.
enum class Stage {
    Connected,
    LoggedIn, // the token of the web service was accepted
    SignedIn, // the player chooses one of the servers in the list
    AtServer, // he chooses a character there
    Loading,  // his client loads a map
    Playing
};

// The field of a record that holds its result code. Records have different names for it.
template <typename Record>
auto& ResultOf(Record& answer) {
    if constexpr (requires { answer.iResult; })
        return answer.iResult;
    else if constexpr (requires { answer._i32Result; })
        return answer._i32Result;
    else if constexpr (requires { answer.i32Result; })
        return answer.i32Result;
    else if constexpr (requires { answer.i32_Result; })
        return answer.i32_Result;
    else if constexpr (requires { answer.i16Result; })
        return answer.i16Result;
    else if constexpr (requires { answer.Int32Result; })
        return answer.Int32Result;
    else if constexpr (requires { answer.m_iResult; })
        return answer.m_iResult;
    else if constexpr (requires { answer._uiResult; })
        return answer._uiResult;
    else
        return answer.Result;
}

class Session : public std::enable_shared_from_this<Session> {
public:
    Session(std::unique_ptr<Connection> connection, GameServer& server);
    ~Session();

    void Start();
    // Numbers the record and sends it after all that still waits to be sent.
    template <typename Record>
    void Send(Record record) {
        static_assert(std::is_base_of_v<SIOCPPacket, Record> && !std::is_same_v<SIOCPPacket, Record>);
        Put(record, sizeof record);
    }
    // Sets the result code of an answer, and sends it.
    template <typename Record>
    void Send(Record& answer, int result) {
        auto& place = ResultOf(answer);
        place = static_cast<std::remove_reference_t<decltype(place)>>(result);
        Send(answer);
    }
    // Closes the connection after all that still waits has been sent.
    void Close();
    void End(); // at once, as when the line is cut
    // The counts for the faults begin anew.
    void CountAnew() { sentBytes = sentMessages = 0; }

    GameServer& server;
    Stage At = Stage::Connected;
    std::string Account;
    int Channel = 0;
    uint16_t Answering = 0;          // the request that is being answered, for the log; 0: what happens comes by itself
    int QueueNumber = 0;             // how many others are before it in the queue; 0: it doesn't wait
    std::unique_ptr<Player> Playing; // null until a character was chosen

private:
    // how many received bytes and outgoing messages may wait
    static constexpr size_t MostWaiting = 40960, MostOutgoing = 5000;

    void Put(SIOCPPacket& record, size_t size);
    void PutBytes(std::string bytes);
    void GoOnWriting(); // sends the next message that waits; when none does, this ends a connection that is closing
    void WriteFirst();
    void Read();
    void TakeRequests();

    const std::unique_ptr<Connection> connection;
    // Closing: what still waits is sent, and whatever else the client sends is ignored.
    enum class Line { Open, Closing, Ended } line = Line::Open;
    std::vector<uint8_t> received;
    size_t waiting = 0; // how many of these bytes no request was made of yet
    int64_t lastSequence = -1;
    std::deque<std::string> outgoing;
    bool isWriting = false; // the first of them is being sent
    uint32_t sequence = 0;
    // Counted for the faults that come after so many bytes or messages.
    int64_t sentBytes = 0, sentMessages = 0;
};

} // namespace Server
