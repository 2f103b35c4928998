// When monsters leave a player alone:
// - He gets up after he has come back to life. This ends by itself.
// - The story speaks to him. This ends when he does something himself, but not while the talk still opens.
// - He looks at where a quest has led him, or at what he has drawn. This ends when he does something himself.
// The last two also end after a while, so that nobody is safe for ever who does nothing.
#pragma once

#include <algorithm>
#include <cstdint>

namespace Server {

class Respite {
public:
    explicit Respite(const int64_t& now) : Now(now) {}
    const int64_t& Now; // milliseconds, in the world's time, as all times of a player

    bool IsLetBe() const { return Now < safeUntil || Listens() || Now < looksUntil; }
    bool Listens() const { return Now < listensUntil; }

    void GetUp(int64_t ms) { safeUntil = std::max(safeUntil, Now + ms); }
    void Listen(int64_t opensAfter = 4000) {
        constexpr int64_t Longest = 300'000; // long, since a boss can come back while somebody still reads
        opensAt = Now + opensAfter;
        listensUntil = Now + Longest;
    }
    void Look(int64_t longest) { looksUntil = std::max(looksUntil, Now + longest); }
    void Arrive() { // where a quest has led him
        constexpr int64_t Longest = 60'000;
        listensUntil = 0; // the talk was where he has come from
        Look(Longest);
    }
    void Act() { // called when he does something himself
        looksUntil = 0;
        if (Now > opensAt) listensUntil = 0;
    }

private:
    int64_t safeUntil = 0, listensUntil = 0, looksUntil = 0;
    int64_t opensAt = 0; // when the talk is open
};

} // namespace Server
