#include "engine/draw/PixelOrder.h"

#include "engine/Cores.h"
#include "engine/Guard.h"
#include "engine/ThreadTurns.h"

#include <chrono>
#include <condition_variable>
#include <mutex>
#include <thread>

#include <cairo.h>

using OrderRef = std::shared_ptr<PixelOrder>;
using SteadyTime = std::chrono::steady_clock;

class DrawingCores : public ThreadsBehind {
public:
    static DrawingCores& Get() {
        static DrawingCores cores;
        return cores;
    }

    void Take(const std::vector<OrderRef>& orders) {
        const auto guard = ThreadTurns::LockAwake(lock);
        if (threads.empty()) {
            const int count = std::max(1, Cores::Count() - 1); // one core is left to the main thread
            onlyForSmall = count >= 4 ? 2 : count == 3 ? 1 : 0;
            for (int i = 0; i < count; ++i)
                threads.emplace_back([this, takesOnlySmall = i >= count - onlyForSmall] { Run(takesOnlySmall); });
            Cores::SetThreadsBehind(this);
        }
        for (const OrderRef& order : orders) {
            if (order->isTaken) continue;
            order->isTaken = true;
            waiting.emplace(PlaceOf(*order), order);
        }
        // Those that are woken may be the ones that only take small orders, so this wakes as many more.
        const size_t enough = orders.size() + static_cast<size_t>(onlyForSmall);
        for (size_t i = 0; i < std::min(enough, threads.size()); ++i) awake.notify_one();
    }

    void Help(const std::shared_ptr<SharedWork>& work) override {
        std::lock_guard guard(lock);
        shared.push_back(work);
        awake.notify_all();
    }
    void Wake() override {
        // Waits for the lock, so that a thread that is about to sleep either sleeps already or sees the new work.
        { const auto guard = ThreadTurns::LockAwake(lock); }
        awake.notify_all();
    }

    // Only the main thread waits here, so there is only one at a time.
    void Await(const std::vector<OrderRef>& orders, double seconds) {
        std::unique_lock guard = ThreadTurns::LockAwake(lock);
        awaited = 0;
        for (const OrderRef& order : orders) {
            if (order->isDone || order->isAwaited) continue; // the same order can be in the list twice
            order->isAwaited = true;
            ++awaited;
        }
        if (seconds == PixelOrder::Forever)
            AwaitAll(guard);
        else
            AwaitUntil(SteadyTime::now() + std::chrono::microseconds(static_cast<int64_t>(seconds * 1e6)), guard);
        for (const OrderRef& order : orders) order->isAwaited = false;
        awaited = 0;
    }

    bool Drop(const OrderRef& order) {
        const auto guard = ThreadTurns::LockAwake(lock);
        const auto [first, end] = waiting.equal_range(PlaceOf(*order));
        const auto found = std::find_if(first, end, [&](const auto& entry) { return entry.second == order; });
        if (found == end) return !order->isTaken;
        order->isTaken = false;
        waiting.erase(found);
        return true;
    }
    void DropAll() {
        std::unique_lock guard(lock);
        // If somebody still holds the order, it can be begun again.
        for (const auto& [place, order] : waiting) order->isTaken = false;
        waiting.clear();
        done.wait(guard, [this] { return busy == 0; });
    }

private:
    // Urgent orders come first, as they were given, then the others, the smallest first.
    struct Place {
        bool CanWait;
        size_t Size;
        auto operator<=>(const Place&) const = default;
    };
    using Line = std::multimap<Place, OrderRef>;
    static bool IsUrgent(const PixelOrder& order) { return order.kind == PixelOrder::Kind::Urgent; }
    static Place PlaceOf(const PixelOrder& order) {
        return IsUrgent(order) ? Place{false, 0} : Place{true, order.size};
    }
    static constexpr size_t Small = 128 * 128;
    // Pictures with more pixels than this are drawn one at a time, by all threads together. Several at once wouldn't be
    // ready sooner, and each needs many megabytes.
    static constexpr size_t Large = 512 * 1024;
    static bool IsLarge(const PixelOrder& order) {
        return order.size > Large && order.kind != PixelOrder::Kind::OfParts;
    }

    ~DrawingCores() override {
        Cores::SetThreadsBehind(nullptr);
        {
            std::lock_guard guard(lock);
            stopping = true;
            waiting.clear();
        }
        awake.notify_all();
        for (std::thread& thread : threads) thread.join();
    }

    // Waits for all orders, and meanwhile draws those that no thread has begun.
    void AwaitAll(std::unique_lock<std::mutex>& guard) {
        while (awaited > 0) {
            const auto next = FirstAwaited(std::numeric_limits<size_t>::max());
            if (next != waiting.end())
                Draw(next, guard);
            else
                done.wait(guard);
        }
    }
    // Waits until the time is over, and meanwhile draws the small ones of the awaited orders. A large one could take
    // too long, and shortly before the end even a small one could.
    void AwaitUntil(SteadyTime::time_point end, std::unique_lock<std::mutex>& guard) {
        constexpr std::chrono::milliseconds Enough(2);
        while (awaited > 0 && SteadyTime::now() < end) {
            const bool hasTime = SteadyTime::now() + Enough < end;
            const auto next = hasTime ? FirstAwaited(Small) : waiting.end();
            if (next != waiting.end()) {
                Draw(next, guard);
                continue;
            }
            guard.unlock();
            SleepUntil(end);
            guard = ThreadTurns::LockAwake(lock);
        }
    }
    // Sleeps until all orders are done or the time is over. Called without the lock, since this thread may have to wait
    // for its core.
    void SleepUntil(SteadyTime::time_point end) {
        const auto isOver = [this] { return awaited == 0; };
        if (ThreadTurns::StayAwake(end - SteadyTime::now(), isOver)) return;
        ThreadTurns::Sleep([&] {
            std::unique_lock own(lock);
            done.wait_until(own, end, isOver);
        });
    }
    Line::iterator FirstAwaited(size_t largest) {
        return std::ranges::find_if(waiting, [largest](const auto& entry) {
            const PixelOrder& order = *entry.second;
            return order.isAwaited && order.size <= largest;
        });
    }

    void Run(bool takesOnlySmall) {
        Cores::JoinThreadsBehind(*this);
        std::unique_lock guard(lock);
        while (true) {
            awake.wait(guard, [&] { return NextFor(takesOnlySmall) != Next::Wait; });
            switch (NextFor(takesOnlySmall)) {
            case Next::Stop: return;
            case Next::GiveWay:
                guard.unlock();
                Cores::GiveWay();
                guard.lock();
                break;
            case Next::Draw: Draw(FirstToDraw(), guard); break;
            case Next::Share: DoShared(guard); break;
            case Next::Wait: break; // the urgent work is done already
            }
        }
    }

    // What a thread does next. Urgent and small orders come first, then parts of a large picture that is being drawn.
    enum class Next { Wait, Stop, GiveWay, Draw, Share };
    Next NextFor(bool takesOnlySmall) {
        if (stopping) return Next::Stop;
        if (Cores::HasUrgentWork()) return Next::GiveWay;
        const auto first = FirstToDraw();
        const bool isThere = first != waiting.end();
        if (isThere && (IsUrgent(*first->second) || first->second->size <= Small)) return Next::Draw;
        if (takesOnlySmall) return Next::Wait;
        if (!shared.empty()) return Next::Share;
        return isThere ? Next::Draw : Next::Wait;
    }
    // Only one large picture is begun at a time, unless another one is urgent.
    Line::iterator FirstToDraw() {
        if (largeInWork == 0) return waiting.begin();
        return std::ranges::find_if(
            waiting, [](const auto& entry) { return IsUrgent(*entry.second) || !IsLarge(*entry.second); });
    }

    // Helps with a large picture that another thread has begun, which is faster than drawing two at a time.
    void DoShared(std::unique_lock<std::mutex>& guard) {
        const std::shared_ptr<SharedWork> work = shared.front();
        guard.unlock();
        const bool goesOn = work->DoNext();
        guard.lock();
        if (!goesOn) std::erase(shared, work);
    }

    void Draw(Line::iterator place, std::unique_lock<std::mutex>& guard) {
        const OrderRef next = std::move(place->second);
        waiting.erase(place);
        const bool isLarge = IsLarge(*next);
        largeInWork += isLarge;
        ++busy;
        guard.unlock();
        Guarded("drawing", [&] { next->pixels = next->draw(); });
        if (!next->pixels)
            next->pixels = std::make_shared<KeptPixels>(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, 1, 1));
        next->draw = nullptr;
        guard.lock();
        --busy;
        largeInWork -= isLarge;
        if (isLarge && !waiting.empty()) awake.notify_all();
        next->isDone = true;
        if (next->isAwaited) --awaited;
        const bool isAwaitedDone = next->isAwaited && awaited == 0, isAllDone = busy == 0 && waiting.empty();
        if (isAwaitedDone || isAllDone) done.notify_all();
    }

    std::mutex lock;
    std::condition_variable awake, done;
    Line waiting;
    std::vector<std::shared_ptr<SharedWork>> shared; // parts of large pictures that are being drawn
    int busy = 0, largeInWork = 0;
    std::atomic<int> awaited = 0; // changed under the lock; the waiting thread also reads it without
    bool stopping = false;
    std::vector<std::thread> threads;
    int onlyForSmall = 0; // how many of the threads are kept free for small and urgent orders
};

void PixelOrder::Begin(const std::vector<OrderRef>& orders) {
    if (!orders.empty()) DrawingCores::Get().Take(orders);
}

void PixelOrder::Await(const std::vector<OrderRef>& orders, double seconds) {
    if (!orders.empty()) DrawingCores::Get().Await(orders, seconds);
}

bool PixelOrder::Drop(const OrderRef& order) {
    return DrawingCores::Get().Drop(order);
}

void PixelOrder::DropAll() {
    DrawingCores::Get().DropAll();
}
