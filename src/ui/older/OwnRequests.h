// What a window has asked the server for. Another window can ask for the same, and the answer changes what the first
// one keeps: so it is for that one, though it may have closed meanwhile.
#pragma once

#include "engine/Containers.h"
#include "net/Requests.h"

class OwnRequests {
public:
    void Ask(Component& owner, uint16_t request, const std::function<void()>& send, Requests::Ended ended = {});
    bool TakeAnswer(uint16_t request); // true once for each that was asked

private:
    Dictionary<uint16_t, float> askedAt;
};
