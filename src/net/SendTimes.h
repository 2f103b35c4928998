// Measures how long messages wait before they are sent, and logs the average of every thousand messages.
#pragma once

#include "engine/Standard.h"

#include <deque>

class SendTimes {
public:
    void Queued(size_t bytes);
    void Sent(size_t bytes);

private:
    struct Message {
        uint64_t EndsAt; // how many bytes the connection has sent once this message is gone
        int Tick;
    };
    std::deque<Message> waiting;
    uint64_t queuedUpTo = 0, sentUpTo = 0;
    int64_t total = 0;
    int count = 0;
};
