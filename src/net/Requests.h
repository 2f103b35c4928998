// The one way to ask the server. A request keeps the input locked with its reason until it ends, and it ends exactly
// once: by its answer (its record names that), a refusal, the loss of the connection, the end of its owner or the time
// limit. That is ten seconds: then the player goes on, and an answer that still comes changes what it changes.
//
//     CP_SKILL_SET packet;
//     packet._iPreset = 1;
//     Requests::Send(packet, UILock::RegistQuickSlot, "CM_SKILL_SET : {}", 1);
//
// Who must know how it ended asks in its own name:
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
    Lost,      // the connection, or the map that it was about
    OwnerGone, // closed or destroyed
    TimedOut,
    NotSent, // no connection, a list too short, or something spoke against it
};

class Requests {
public:
    using Ended = std::function<void(RequestEnd)>;

    // All requests go out here, and another one begins with nothing pending.
    static Ref<CNetworkManager> Connection;

    // Sends a record and locks the input; false when it isn't sent, and then nothing is locked. UILock::None locks as
    // well, only without a name for the reason. A line for the log may follow, and its values.
    template <typename Record, typename... Args>
    static bool Send(const Record& packet, std::optional<UILock> reason, std::string_view line = {},
                     const Args&... args) {
        static_assert(!Record::Answers.empty(), "The record doesn't tell what answers it");
        if (!line.empty()) Log::Info(line, args...);
        return Send(packet, sizeof packet, reason);
    }
    // The same without a lock.
    template <typename Record, typename... Args>
    static bool SendUnlocked(const Record& packet, std::string_view line, const Args&... args) {
        Log::Info(line, args...);
        return Send(packet, sizeof packet, std::nullopt);
    }

    // The same for any record.
    static bool Send(const SIOCPPacket& packet, size_t size, std::optional<UILock> reason);

    // What is sent within the call belongs to the owner and ends with it. `ended` comes once, when all of it has ended,
    // also when nothing was sent; only a destroyed owner hears nothing.
    static void Ask(Component& owner, const std::function<void()>& ask, Ended ended = {});
    // The same for who must know what a late answer is about, and keeps nothing from the player meanwhile: it is told
    // of one that comes within half a minute.
    static void AskPatiently(Component& owner, const std::function<void()>& ask, Ended ended);
    // Waits and locks as if this request had been sent.
    static void Await(uint16_t request, std::optional<UILock> reason);

    // An answer to this kind of request, locking or sent within Ask, may still come, though its owner has left or the
    // input is free again. Who couldn't tell it from the answer to another one waits.
    static bool IsAwaited(uint16_t request);

    static bool IsLocked(); // the input, by whatever
    static bool IsLocked(UILock reason);
    static bool IsLockedByServer(); // an answer is due
    static std::set<UILock> Reasons();
    static Handlers<> Changed; // the input was locked or set free

    // All requests end, and nothing keeps the input locked any longer.
    static void EndAll(RequestEnd how);

    // --- For the connection: a message may answer a pending request, which ends when the message has been handled.
    static int AnsweredBy(const CPacket& packet); // 0 for none
    static void Answered(int request);
    static void Refused(); // the message at hand is a refusal
    static bool Step();    // every frame; true when an answer is late
};

struct AskedTogether;

// Lets what a routine sends after a wait belong to who asks for it now.
//
//     Routine Shop::AskAfter(float seconds, CP_Shop packet) {
//         const LaterRequest asked;
//         co_await Seconds(seconds);
//         asked.Ask([&] { Requests::Send(packet, UILock::NpcShopBuy); });
//     }
class LaterRequest {
public:
    LaterRequest();
    ~LaterRequest(); // nothing more is sent: who asked needn't wait any longer
    LaterRequest(const LaterRequest&) = delete;
    LaterRequest& operator=(const LaterRequest&) = delete;
    void Ask(const std::function<void()>& ask) const;

private:
    const std::shared_ptr<AskedTogether> together; // none when nobody waits for the end
};

// Keeps the input locked while a window or a routine shows something. It ends with its scope, by Release, or when its
// owner is hidden.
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
