// Sends the player's requests to the server. A request locks the input until it ends, and it ends exactly once: with
// the answer that its record names, a refusal, the loss of the connection, the hiding of its owner, or after ten
// seconds. Then the player can go on, and an answer that comes later is still handled.
//
//     CP_SKILL_SET packet;
//     packet._iPreset = 1;
//     Requests::Send(packet, UILock::RegistQuickSlot, "CM_SKILL_SET : {}", 1);
//
// Use Ask to be told how a request has ended:
//
//     isJoining = true;
//     Requests::Ask(*this, [&] { Game().networkMain->RequestGemCombine(gems); },
//                   [this](RequestEnd) { isJoining = false; });
#pragma once

#include "engine/Engine.h"
#include "protocol/enums/Interface.h"

class CNetworkManager;
class CPacket;
struct SIOCPPacket;

enum class RequestEnd {
    Answered,
    Refused,   // the player was told why, or the answer couldn't be handled
    Lost,      // the connection was lost, or the map has changed
    OwnerGone, // whoever asked was closed or destroyed
    TimedOut,
    NotSent, // there is no connection, a list in the record is too short, or a rule forbade the request
};

class Requests {
public:
    using Ended = std::function<void(RequestEnd)>;

    // From now on, all requests are sent through this connection. Those that are still open are forgotten.
    static void SendThrough(const Ref<CNetworkManager>& connection);

    // Stands in place of a reason where the input stays free. Outside an Ask, nobody awaits the answer then.
    // UILock::None does lock the input, only without a name.
    static constexpr auto NoLock = std::nullopt;

    // Sends a record, and locks the input for this reason until the request ends. False when it isn't sent, and then
    // the input stays free. `line` and the values in it go to the log. Records that nothing answers go through
    // NetworkMain::SendPacket.
    template <typename Record, typename... Args>
    static bool Send(const Record& packet, std::optional<UILock> reason, std::string_view line = {},
                     const Args&... args) {
        static_assert(!Record::Answers.empty(), "The record doesn't tell what answers it");
        if (!line.empty()) Log::Info(line, args...);
        return Send(packet, sizeof packet, reason);
    }
    // The same for a lock without a name.
    template <typename Record, typename... Args>
    static bool Send(const Record& packet, std::string_view line = {}, const Args&... args) {
        return Send(packet, std::optional(UILock::None), line, args...);
    }
    // The reason of a request that locks the input only in some cases.
    static std::optional<UILock> LockIf(bool locks, UILock reason) { return locks ? std::optional(reason) : NoLock; }
    // Sends a record without locking the input, but awaits its answer, for requests that mustn't be sent twice
    // meanwhile.
    template <typename Record, typename... Args>
    static bool SendAwaited(const Record& packet, std::string_view line, const Args&... args) {
        static_assert(!Record::Answers.empty(), "The record doesn't tell what answers it");
        Log::Info(line, args...);
        return SendAwaited(packet, sizeof packet, NoLock);
    }

    // Sends any record.
    static bool Send(const SIOCPPacket& packet, size_t size, std::optional<UILock> reason);
    static bool SendAwaited(const SIOCPPacket& packet, size_t size, std::optional<UILock> reason);

    // All requests that `ask` sends belong to the owner, and end when the owner is hidden or destroyed. `ended` is
    // called once, when the last of them has ended, and also when none was sent; but not after the owner was destroyed.
    static void Ask(Component& owner, const std::function<void()>& ask, Ended ended = {});
    // Like Ask, for owners who need to know of a late answer: they wait for up to half a minute, while the player's
    // input is free again after the usual ten seconds.
    static void AskPatiently(Component& owner, const std::function<void()>& ask, Ended ended);
    // Waits for an answer and locks the input, as if this request had been sent.
    static void Await(uint16_t request, std::optional<UILock> reason);

    // Whether an answer to this kind of request may still come, even if its owner has gone or the input is free again.
    // A second request should wait for it if the two answers couldn't be told apart.
    static bool IsAwaited(uint16_t request);

    static bool IsLocked(); // whether the input is locked, for any reason
    static bool IsLocked(UILock reason);
    static bool IsLockedByServer(); // whether the input is locked until an answer comes
    static std::set<UILock> Reasons();
    static Handlers<> Changed; // called when the input was locked or freed

    // Ends all requests, and frees the input.
    static void EndAll(RequestEnd how);

    // --- For the connection: a message may answer a pending request, which ends when the message has been handled.
    static int AnsweredBy(const CPacket& packet); // the number of the request that this message answers; 0: none
    static int PressBehind(int request);          // see PressTrail
    static void Answered(int request);
    static void Refused(); // says that the message being handled is a refusal
    // Says that the message couldn't be handled. That ends the request that it answers, and every InputLock, since a
    // window may have waited for this message to free the input. Other requests still await their own answers.
    static void Failed(int request);
    static bool Step(); // called every frame; true when an answer has just become late
};

struct AskedTogether;

// Lets a routine send requests after a wait, as a part of the Ask call that has started the routine.
//
//     Routine Shop::AskAfter(float seconds, CP_Shop packet) {
//         const LaterRequest asked;
//         co_await Seconds(seconds);
//         asked.Ask([&] { Requests::Send(packet, UILock::NpcShopBuy); });
//     }
class LaterRequest {
public:
    LaterRequest();
    ~LaterRequest(); // whoever has asked needn't wait for this routine any longer
    LaterRequest(const LaterRequest&) = delete;
    LaterRequest& operator=(const LaterRequest&) = delete;
    void Ask(const std::function<void()>& ask) const;

private:
    const std::shared_ptr<AskedTogether> together; // null when nobody waits for the end
};

// Keeps the input locked while a window or a routine shows something. The lock ends with this object, by Release, or
// when its owner is hidden.
class InputLock {
public:
    InputLock() = default;
    InputLock(UILock reason, Component& owner);
    InputLock(InputLock&& other) noexcept : number(std::exchange(other.number, 0)) {}
    InputLock& operator=(InputLock&& other) noexcept {
        std::swap(number, other.number);
        return *this;
    }
    ~InputLock() { Release(); }
    void Release();

private:
    int number = 0;
};
