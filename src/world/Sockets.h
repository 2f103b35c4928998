// A character's body together with what belongs to it: the mount and the flag, when there are any.
#pragma once

#include "world/Character.h"
#include "world/ModelSocket.h"

template <typename F>
void ForSockets(const Character& character, F call) {
    for (const Ref<ModelSocket>* socket :
         {&character._ModelSocket, &character._HorseModelSocket, &character._FlagModelSocket})
        if (*socket) call(**socket);
}

// The same, but on foot only for the body.
template <typename F>
void ForRidingSockets(const Character& character, F call) {
    if (character.IsHorse())
        ForSockets(character, call);
    else
        call(*character._ModelSocket);
}

// Riders have poses of their own, which their mounts and flags take, too: "HorseStand" for "Stand".
inline std::string PoseOf(const Character& character, const std::string& onFoot) {
    return character.IsHorse() ? "Horse" + onFoot : onFoot;
}
inline void Pose(const Character& character, const std::string& onFoot, std::optional<float> fade = {}) {
    ForRidingSockets(character, [pose = PoseOf(character, onFoot), fade](ModelSocket& socket) {
        if (fade)
            socket.SetAnimation(pose, *fade);
        else
            socket.SetAnimation(pose);
    });
}
