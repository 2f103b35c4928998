// Pixels that other cores draw while the frame goes on. Small ones come first: they are what is pressed, and there are
// many of them.
//
//     const auto order = std::make_shared<PixelOrder>(width * height, [picture] { return Draw(*picture); });
//     PixelOrder::Begin({order});
//     PixelOrder::Await({order}, 0.005); // at most so many seconds
//     if (order->IsDone()) Show(order->Pixels());
//
// What `draw` uses belongs to it, and stays as it is.
#pragma once

#include "engine/draw/PixelSteps.h"

#include <atomic>
#include <limits>

class PixelOrder {
public:
    using Draw = std::function<PixelsRef()>;
    static constexpr double Forever = std::numeric_limits<double>::infinity();

    // About so many pixels. What is urgent comes before all others.
    PixelOrder(size_t size, Draw draw, bool isUrgent = false)
        : draw(std::move(draw)), size(size), isUrgent(isUrgent) {}
    // Those that were begun already go on. Many at a time: waking a core takes longer than drawing a small picture.
    static void Begin(const std::vector<std::shared_ptr<PixelOrder>>& orders);
    bool IsDone() const { return isDone; }
    const PixelsRef& Pixels() const { return pixels; } // once it is done

    // Until all of them are done or the time is over. Who waits draws, too.
    static void Await(const std::vector<std::shared_ptr<PixelOrder>>& orders, double seconds);
    // Nobody wants any of them; before the end of what they may use.
    static void DropAll();

private:
    friend class DrawingCores;
    Draw draw;
    PixelsRef pixels;
    size_t size;
    bool isUrgent, isBegun = false, isAwaited = false;
    std::atomic<bool> isDone = false;
};
