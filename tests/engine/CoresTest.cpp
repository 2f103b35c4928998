// Work that is shared by several cores never holds up a frame.
#include <gtest/gtest.h>

#include "WaitUntil.h"
#include "engine/Cores.h"
#include "engine/ThreadTurns.h"
#include "engine/draw/PixelOrder.h"

#include <atomic>
#include <chrono>
#include <mutex>
#include <set>
#include <thread>

#include <cairo.h>
#include <sched.h>

// Drawing new pictures may take longer than a frame. The cores that do it still help with the frames in between.
TEST(CoresTest, WhoDrawsForLaterHelpsTheFrameInTheMiddleOfIt) {
    if (Cores::Count() < 4) GTEST_SKIP() << "on few cores they only come later";
    std::atomic<int> drawing = 0;
    std::atomic<bool> mayEnd = false;
    std::vector<std::shared_ptr<PixelOrder>> orders;
    for (int i = 0; i < Cores::Count(); ++i)
        orders.push_back(std::make_shared<PixelOrder>(1, [&] {
            ++drawing;
            WaitUntil([&] {
                Cores::GiveWay();
                return mayEnd.load();
            });
            return std::make_shared<KeptPixels>(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, 1, 1));
        }));
    PixelOrder::Begin(orders);
    ASSERT_TRUE(WaitUntil([&] { return drawing > 0; }));

    std::atomic<int> arrived = 0;
    std::array<std::atomic<bool>, 2> wasTogether{};
    Cores::EachForFrame(2, [&](int i) {
        ++arrived;
        wasTogether[static_cast<size_t>(i)] = WaitUntil([&] { return arrived == 2; });
    });
    EXPECT_TRUE(wasTogether[0] && wasTogether[1]) << "one did both";
    mayEnd = true;
    PixelOrder::Await(orders, PixelOrder::Forever);
}

// While a window grows, its pictures are ordered in sizes that are soon too small.
TEST(CoresTest, WhatNobodyWantsAnyMoreIsNotDrawn) {
    std::atomic<bool> mayEnd = false, isDrawn = false;
    const auto order = [](size_t size, std::function<void()> work) {
        return std::make_shared<PixelOrder>(size, [work = std::move(work)] {
            work();
            return PixelsRef();
        });
    };
    constexpr size_t Large = 2000 * 2000; // only one of these is drawn at a time
    std::atomic<bool> isBegun = false;
    const auto first = order(Large, [&] {
        isBegun = true;
        mayEnd.wait(false);
    });
    const auto unwanted = order(Large + 1, [&] { isDrawn = true; });
    PixelOrder::Begin({first});
    ASSERT_TRUE(WaitUntil([&] { return isBegun.load(); }));
    PixelOrder::Begin({unwanted});
    EXPECT_TRUE(PixelOrder::Drop(unwanted));
    EXPECT_FALSE(PixelOrder::Drop(first)) << "a core works on it";
    mayEnd = true;
    mayEnd.notify_all();
    PixelOrder::Await({first}, PixelOrder::Forever);
    PixelOrder::DropAll(); // waits for the cores
    EXPECT_FALSE(isDrawn);
    PixelOrder::Begin({unwanted});
    PixelOrder::Await({unwanted}, PixelOrder::Forever);
    EXPECT_TRUE(isDrawn) << "it is wanted again";
}

// The thread of the frames has a core of its own. Sharing it with other threads has delayed frames by 4 ms and more.
TEST(CoresTest, TheFramesHaveACoreOfTheirOwn) {
    if (Cores::Count() < 2) GTEST_SKIP() << "there is only one";
    ThreadTurns::ComeFirst();
    ThreadTurns::ComeFirst(); // the next frame, wherever the system has moved this thread
    const int own = sched_getcpu();
    Cores::Use(Cores::Count()); // new threads begin, which know that core
    std::mutex lock;
    std::set<int> others;
    Cores::Each(100, [&, frames = std::this_thread::get_id()](int) {
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        std::lock_guard guard(lock);
        if (std::this_thread::get_id() != frames) others.insert(sched_getcpu());
    });
    EXPECT_FALSE(others.empty());
    EXPECT_FALSE(others.contains(own));
}
