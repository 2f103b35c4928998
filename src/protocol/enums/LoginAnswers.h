// What the game server answers when somebody signs in, and what players do with their characters there.
#pragma once

#include <cstdint>

namespace LoginAnswer { // SP_Login
enum : int32_t {
    Accepted = 1,
    TokenRefused = 5,
    InUse = 100, // another device is using the account
    Suspended = 101,
    Maintenance = 102,
    AddressRefused = 103
};
} // namespace LoginAnswer

namespace TokenAnswer { // SP_CharToken
enum : int32_t {
    CutOff,
    Accepted,
    IsThereAlready,
    IsLocked,
    IsMaintained,
    IsFull,
    IsOutdated,
    HasOldData,
    OnlyKeepsNames = 100
};
} // namespace TokenAnswer

namespace QueueNews { // SP_LOGIN_READY_QUEUE
enum : int32_t { Cancelled = 1, Waiting = 2 };
} // namespace QueueNews

namespace CloseReason { // SP_Close
enum : int32_t { OtherDevice = 1, OfflinePlay = 2 };
} // namespace CloseReason

namespace ServerState { // of each server in the list: ServerDetail::State
enum : uint8_t { Free, Busy, Crowded, Closed };
} // namespace ServerState

namespace ServerAnswer { // SP_ChannelSelect
enum : int32_t { Chosen = 0, Closed = 1, Crowded = 5, NoNewCharacters = 10, Failed = 100 };
} // namespace ServerAnswer

namespace CharacterAction { // CP_CharCreate
enum : int32_t { Make = 0, Delete = 1, Restore = 2, DeleteAccount = 100 };
} // namespace CharacterAction

// SP_CharCreate, which answers all of these actions.
namespace DeletionAnswer {
enum : int32_t { IsInClan = 1, IsLow = 2 }; // IsLow: the character's level is too low
} // namespace DeletionAnswer
namespace RestoreAnswer {
enum : int32_t { TooLate = 1 };
} // namespace RestoreAnswer
namespace CreationAnswer {
enum : int32_t {
    Made = 0,
    NameTaken = 1,
    NameUnfit = 2,
    NameForbidden = 3,
    NotHere = 10,          // this server accepts no new characters
    Reserved = 100,        // the name is kept for the player until the server opens
    ReservedAlready = 101, // the player has already reserved a name, and can't have a second one
    NoPlace = 102
};
} // namespace CreationAnswer
