// Hands the server's messages to their handlers.
#include "requests/NetworkMain.h"

#include "engine/FrameTimes.h"
#include "engine/StackTrace.h"
#include "engine/ui/PressTrail.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "net/CPacket.h"
#include "net/ConnectionNotices.h"
#include "net/Receivers.h"
#include "net/Requests.h"
#include "protocol/Login.h"
#include "protocol/Messages.h"
#include "protocol/PackedValues.h"
#include "protocol/World.h"

#include <fmt/ranges.h>

// For the log: the name of a message and its first numbers, which are usually a result, a character and an amount.
static std::string Described(const CPacket& packet) {
    auto place = [](uint32_t position) {
        return fmt::format("{}, {}", PackedValues::UncombineX(position), PackedValues::UncombineY(position));
    };
    int id = packet.pop_protocol_id();
    std::string text = fmt::format("{} : ", NameOfMessage(id));
    switch (id) {
    case PROTOCOL::SM_JWT: return text; // the message holds a secret, which isn't logged
    case PROTOCOL::SM_MOVE: {
        const auto& move = packet.getBody<SP_Move>();
        return text + fmt::format("{} / {} / {}", move.dwFieldUnique, move._result & 0xFF, place(move._poition));
    }
    case PROTOCOL::SM_NPCMOVE: {
        const auto& move = packet.getBody<SP_NPCMove>();
        return text + fmt::format("{} / {} / {}", move.dwFieldUnique, move._NpcIndex, place(move._position));
    }
    case PROTOCOL::SM_MYAPPEAR: {
        const auto& appear = packet.getBody<SP_MyAppear>();
        return text + fmt::format("{} / {}", appear._mapIndex, place(appear._position));
    }
    case PROTOCOL::SM_APPEAR: {
        const auto& appear = packet.getBody<SP_Appear>();
        return text + fmt::format("{} / {}", appear.dwFieldUnique, place(appear._position));
    }
    case PROTOCOL::SM_NPCAPPEAR: {
        const auto& appear = packet.getBody<SP_NPCAppear>();
        return text + fmt::format("{} / {} / {}", appear.dwFieldUnique, appear._NpcIndex, place(appear._position));
    }
    }
    return text + fmt::format("{}", fmt::join(packet.FirstNumbers(), " / "));
}

// Logs a message that names something which isn't in a list or a table.
static void TellOfBadPacket(int id, const std::exception& error) {
    Log::Write(LogKind::Exception, fmt::format("Bad packet {}: {}", NameOfMessage(id), error.what()),
               StackTraceOfLastThrow());
}

// The sign-in screen may have gone before a message for it comes.
static bool LacksItsScreen(int id) {
    const MessageInfo* message = MessageOfId(id);
    return message && message->IsForSigningIn && !GameScreen::IsSigningIn();
}

// While the client connects again, the server may let it wait in its queue. The server was reached, so that doesn't
// count as a failed try.
void NetworkMain::WaitInQueue(int place) {
    iLimitCnt = 0;
    if (place > 0) ConnectionNotices::ShowQueue(place);
}

void NetworkMain::on_recv(const CPacket& packet) {
    uint16_t id = packet.pop_protocol_id();
    const Receivers::Receiver receiver = Receivers::Find(id);
    const FramePart part("message", [&] { return std::string(NameOfMessage(id)); });
    if (!receiver) return Log::Info("Unkown MSG ERROR : {}", id);
    const int request = Requests::AnsweredBy(packet);
    const PressTrail::Part trail(Requests::PressBehind(request));
    if (LacksItsScreen(id)) {
        const bool isQueue = id == PROTOCOL::SM_LOGIN_READY_QUEUE;
        if (isQueue && m_corReconnect.IsRunning()) WaitInQueue(packet.getBody<SP_LOGIN_READY_QUEUE>().i32QueueNumber);
        return Requests::Answered(request);
    }
    try {
        if (Log::IsRead(LogKind::Log)) Log::Write(LogKind::Log, Described(packet));
        receiver(packet);
        Requests::Answered(request);
        return;
    } catch (const IndexError& error) {
        TellOfBadPacket(id, error);
    } catch (const KeyError& error) {
        TellOfBadPacket(id, error);
    } catch (...) {
        LogCurrentException(NameOfMessage(id));
    }
    Requests::Failed(request); // or the input might stay locked
}
