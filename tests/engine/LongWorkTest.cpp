// Work that is done in parts, over several frames.
#include <gtest/gtest.h>

#include "engine/Clock.h"
#include "engine/Guard.h"
#include "engine/LongWork.h"

// Work that pauses deep in its calls, as when templates are made part by part.
static void MakeParts(LongWork& work, std::string& made, int depth) {
    const std::string name(1, static_cast<char>('a' + depth)); // lives on while it pauses
    Clock::Advance(0.004);
    work.MayPause();
    if (depth < 5) MakeParts(work, made, depth + 1);
    made += name;
}

TEST(LongWorkTest, PausesDeepInItsCallsAndGoesOnThere) {
    Clock::UseManual();
    std::string one, other;
    LongWork first([&](LongWork& work) { MakeParts(work, one, 0); });
    LongWork second([&](LongWork& work) { MakeParts(work, other, 2); });
    int frames = 0;
    for (int ended = 0; ended < 2; ++frames) ended = first.GoOn(0.005) + second.GoOn(0.005);
    EXPECT_EQ(one, "fedcba");
    EXPECT_EQ(other, "fedc");
    EXPECT_GT(frames, 3);
    EXPECT_TRUE(first.GoOn(0)) << "it has ended";
}

TEST(LongWorkTest, WhatItThrowsComesToWhoeverLetsItGoOn) {
    Clock::UseManual();
    bool isHandled = false;
    LongWork work([&](LongWork& work) {
        isHandled = !Guarded("a part", [] { throw std::runtime_error("this part is broken"); });
        Clock::Advance(1);
        work.MayPause();
        throw std::out_of_range("the whole is");
    });
    EXPECT_FALSE(work.GoOn(0.005));
    EXPECT_TRUE(isHandled);
    EXPECT_THROW(work.GoOn(LongWork::ToItsEnd), std::out_of_range);
    EXPECT_TRUE(work.GoOn(0));
}
