// The random numbers of the server. It doesn't use the client's, which belong to the client's main thread.
#pragma once

#include <functional>
#include <iterator>
#include <random>
#include <stdexcept>

namespace Server {

class Chance {
public:
    static constexpr int Millionths = 1'000'000; // many tables give chances as parts of that, see Player::Succeeds

    void SetSeed(uint32_t seed) { source.seed(seed); }
    int Range(int least, int most) {
        return most <= least ? least : std::uniform_int_distribution(least, most)(source);
    }
    bool Percent(int percent) { return Range(1, 100) <= percent; }
    // One of the choices, each equally likely. Throws when there are none.
    template <typename Choices>
    auto& OneOf(const Choices& choices) {
        const int count = static_cast<int>(std::distance(std::begin(choices), std::end(choices)));
        if (count == 0) throw std::out_of_range("There is nothing to choose from");
        return *std::next(std::begin(choices), Range(0, count - 1));
    }
    // One of the choices. `share` gives the weight of each: one with twice the weight is drawn twice as often.
    template <typename Choices, typename Share>
    auto& Draw(const Choices& choices, Share share) {
        int whole = 0;
        for (const auto& choice : choices) whole += std::invoke(share, choice);
        const int drawn = Range(1, whole);
        int shared = 0; // the weights of all choices up to this one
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
