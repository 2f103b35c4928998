// Finds out which window an answer is for. Two windows can send the same kind of request, and the answer doesn't name
// the window. So each window sends such requests through an object of this class. The code that receives an answer
// passes it to the window whose TakeAnswer returns true, even if that window has closed since.
#pragma once

#include "engine/Containers.h"
#include "net/Requests.h"

class OwnRequests {
public:
    // Remembers the kind of request, by its message id, and sends it like Requests::Ask.
    void Ask(Component& owner, uint16_t request, const std::function<void()>& send, Requests::Ended ended = {});
    // True if this window still waits for the answer to such a request; then it waits no longer.
    bool TakeAnswer(uint16_t request);

private:
    // When a request was sent, by its message id, in seconds since the client's start.
    Dictionary<uint16_t, float> askedAt;
};
