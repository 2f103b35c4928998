// Lets a window know its own answers. Two windows can send the same kind of request, and an answer doesn't name the one
// that it is for. So a window asks through this; whoever receives an answer gives it to the window whose TakeAnswer is
// true, even if that has closed meanwhile.
#pragma once

#include "engine/Containers.h"
#include "net/Requests.h"

class OwnRequests {
public:
    // Notes the kind of request, by the id of its message, and sends it as Requests::Ask does.
    void Ask(Component& owner, uint16_t request, const std::function<void()>& send, Requests::Ended ended = {});
    bool TakeAnswer(uint16_t request); // this window has sent such a request and waits for its answer: from now on not

private:
    Dictionary<uint16_t, float> askedAt; // by kind of request, in seconds since the start
};
