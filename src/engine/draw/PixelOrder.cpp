#include "engine/draw/PixelOrder.h"

#include "engine/Guard.h"

#include <chrono>
#include <condition_variable>
#include <mutex>
#include <thread>

#include <cairo.h>

using OrderRef = std::shared_ptr<PixelOrder>;
using SteadyTime = std::chrono::steady_clock;

class DrawingCores {
public:
    static DrawingCores& Get() {
        static DrawingCores cores;
        return cores;
    }

    void Take(const std::vector<OrderRef>& orders) {
        std::lock_guard guard(lock);
        if (threads.empty())
            for (int i = 0; i < std::max(1, static_cast<int>(std::thread::hardware_concurrency()) - 1); ++i)
                threads.emplace_back([this] { Run(); });
        for (const OrderRef& order : orders)
            if (!std::exchange(order->isBegun, true)) waiting.emplace(order->isUrgent ? 0 : order->size, order);
        for (size_t i = 0; i < std::min(orders.size(), threads.size()); ++i) awake.notify_one();
    }

    // Only one thread awaits at a time, that of the frames.
    void Await(const std::vector<OrderRef>& orders, double seconds) {
        // A large one could take longer than there is time, and with little time left any could.
        constexpr size_t Small = 128 * 128;
        constexpr std::chrono::milliseconds Enough(2);
        const bool hasTime = seconds == PixelOrder::Forever;
        const SteadyTime::time_point end =
            SteadyTime::now() + std::chrono::microseconds(hasTime ? 0 : static_cast<int64_t>(seconds * 1e6));
        std::unique_lock guard(lock);
        awaited = 0;
        for (const OrderRef& order : orders)
            if (!order->isDone && !std::exchange(order->isAwaited, true)) ++awaited;
        while (awaited > 0 && (hasTime || SteadyTime::now() < end)) {
            const bool mayDraw = hasTime || SteadyTime::now() + Enough < end;
            const auto next = std::ranges::find_if(waiting, [&](const auto& entry) {
                return mayDraw && entry.second->isAwaited && (hasTime || entry.second->size <= Small);
            });
            if (next != waiting.end())
                Draw(next, guard);
            else if (hasTime)
                done.wait(guard);
            else
                done.wait_until(guard, end);
        }
        for (const OrderRef& order : orders) order->isAwaited = false;
        awaited = 0;
    }

    void DropAll() {
        std::unique_lock guard(lock);
        for (const auto& [size, order] : waiting) order->isBegun = false; // who keeps one may begin it again
        waiting.clear();
        done.wait(guard, [this] { return busy == 0; });
    }

private:
    ~DrawingCores() {
        {
            std::lock_guard guard(lock);
            stopping = true;
            waiting.clear();
        }
        awake.notify_all();
        for (std::thread& thread : threads) thread.join();
    }

    void Run() {
        std::unique_lock guard(lock);
        while (true) {
            awake.wait(guard, [this] { return stopping || !waiting.empty(); });
            if (stopping) return;
            Draw(waiting.begin(), guard);
        }
    }

    void Draw(std::multimap<size_t, OrderRef>::iterator place, std::unique_lock<std::mutex>& guard) {
        const OrderRef next = std::move(place->second);
        waiting.erase(place);
        ++busy;
        guard.unlock();
        Guarded("drawing", [&] { next->pixels = next->draw(); });
        if (!next->pixels)
            next->pixels = std::make_shared<KeptPixels>(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, 1, 1));
        next->draw = nullptr;
        guard.lock();
        --busy;
        next->isDone = true;
        if ((next->isAwaited && --awaited == 0) || (busy == 0 && waiting.empty())) done.notify_all();
    }

    std::mutex lock;
    std::condition_variable awake, done;
    std::multimap<size_t, OrderRef> waiting; // by size, urgent ones first
    int busy = 0, awaited = 0;
    bool stopping = false;
    std::vector<std::thread> threads;
};

void PixelOrder::Begin(const std::vector<OrderRef>& orders) {
    if (!orders.empty()) DrawingCores::Get().Take(orders);
}

void PixelOrder::Await(const std::vector<OrderRef>& orders, double seconds) {
    if (!orders.empty()) DrawingCores::Get().Await(orders, seconds);
}

void PixelOrder::DropAll() {
    DrawingCores::Get().DropAll();
}
