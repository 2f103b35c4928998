// An order for pixels, which other cores draw while the frame goes on. Small ones are drawn first, since there are many
// of them, such as buttons.
//
//     const auto order = std::make_shared<PixelOrder>(width * height, [picture] { return Draw(*picture); });
//     PixelOrder::Begin({order});
//     PixelOrder::Await({order}, 0.005); // waits for 5 ms at the most
//     if (order->IsDone()) Show(order->Pixels());
//
// The function must own all that it uses, and nothing else may change that.
#pragma once

#include "engine/draw/KeptPixels.h"

#include <atomic>
#include <limits>

class PixelOrder {
public:
    using Draw = std::function<PixelsRef()>;
    static constexpr double Forever = std::numeric_limits<double>::infinity();

    enum class Kind {
        Usual,
        OfParts, // a part of something large: several are drawn at once
        Urgent   // comes before all others
    };
    // `size` is about how many pixels there are, for a part those of the whole. A thread that waits for some time only
    // draws small ones itself.
    PixelOrder(size_t size, Draw draw, Kind kind = Kind::Usual) : draw(std::move(draw)), size(size), kind(kind) {}
    // Hands orders to the cores; those that were begun before just go on. Call it for many at a time, since waking a
    // core takes longer than drawing a small picture.
    static void Begin(const std::vector<std::shared_ptr<PixelOrder>>& orders);
    bool IsDone() const { return isDone; }
    const PixelsRef& Pixels() const { return pixels; } // null until it is done

    // Waits until all of them, which must have begun, are done or the time is over. The waiting thread helps to draw.
    static void Await(const std::vector<std::shared_ptr<PixelOrder>>& orders, double seconds);
    // Gives up an order unless a thread works on it already, which returns false.
    static bool Drop(const std::shared_ptr<PixelOrder>& order);
    // Gives up all orders. Call it before anything is destroyed that they may use.
    static void DropAll();

private:
    friend class DrawingCores;
    Draw draw;
    PixelsRef pixels;
    size_t size;
    Kind kind;
    bool isTaken = false, isAwaited = false;
    std::atomic<bool> isDone = false;
};
