// The server's own source of chance; the client's belongs to its main thread.
#pragma once

#include <functional>
#include <iterator>
#include <random>
#include <stdexcept>

namespace Server {

class Chance {
public:
    void SetSeed(uint32_t seed) { source.seed(seed); }
    int Range(int least, int most) {
        return most <= least ? least : std::uniform_int_distribution(least, most)(source);
    }
    bool Percent(int percent) { return Range(1, 100) <= percent; }
    // Any one of these; a list without any throws.
    template <typename Choices>
    auto& OneOf(const Choices& choices) {
        const int count = static_cast<int>(std::distance(std::begin(choices), std::end(choices)));
        if (count == 0) throw std::out_of_range("There is nothing to choose from");
        return *std::next(std::begin(choices), Range(0, count - 1));
    }
    // One of these by its share of all together.
    template <typename Choices, typename Share>
    auto& Draw(const Choices& choices, Share share) {
        int whole = 0;
        for (const auto& choice : choices) whole += std::invoke(share, choice);
        const int drawn = Range(1, whole);
        int shared = 0; // by those before, and this one
        for (const auto& choice : choices) {
            shared += std::invoke(share, choice);
            if (drawn <= shared) return choice;
        }
        throw std::out_of_range("There is nothing to choose from");
    }

private:
    std::mt19937 source{1};
};

} // namespace Server
