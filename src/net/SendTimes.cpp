/*
 * Finds when each message has left by comparing running byte totals, which relies on bytes being
 * sent in queued order.
 */
#include "net/SendTimes.h"

#include "engine/Clock.h"
#include "engine/Log.h"

void SendTimes::Queued(size_t bytes) {
    queuedUpTo += bytes;
    waiting.push_back({queuedUpTo, Clock::Tick()});
}

void SendTimes::Sent(size_t bytes) {
    sentUpTo += bytes;
    // With messages of 100 and 50 bytes queued, 120 sent bytes complete only the first.
    for (; !waiting.empty() && waiting.front().EndsAt <= sentUpTo; waiting.pop_front()) {
        total += Clock::Tick() - waiting.front().Tick;
        if (++count < 1000) continue;
        Log::Write(LogKind::Log, fmt::format("sendAvgTick[{}] totalGap[{}] cnt[{}]", total / count, total, count));
        total = count = 0;
    }
}
