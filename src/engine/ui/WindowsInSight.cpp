#include "engine/ui/WindowsInSight.h"

#include "engine/ui/Image.h"
#include "engine/ui/InSight.h"
#include "engine/ui/Input.h"

// Several parts of the game ask in the same frame, and looking goes through all that is shown.
const WindowsInSight& WindowsInSight::Now() {
    static WindowsInSight seen;
    static uint64_t version = 0; // that of the interface when it was looked at
    if (version != InterfaceTree::LookVersion()) {
        version = InterfaceTree::LookVersion();
        seen = Look();
    }
    return seen;
}

bool WindowsInSight::IsWindowOpen() {
    constexpr float Large = 0.09f; // anything smaller is a menu beside the fight
    return Now().isDimmed || Now().largest >= Large;
}

WindowsInSight WindowsInSight::Look() {
    constexpr float Dims = 0.9f; // part of the screen's area from which on a cover dims everything
    const Vector2 screen = Input::ScreenSize();
    WindowsInSight seen;
    EachInSight(nullptr, [&](const InterfaceTree::Node& node) {
        if (!CoversOthers(node)) return;
        const bool isBackground = static_cast<const Image*>(node.Look)->IsBackground;
        if (!isBackground && seen.isDimmed) return; // it could only dim the screen
        const Rect box = BoxInSight(node);
        if (!HasArea(box)) return;
        const float size = box.Width * box.Height / (screen.X * screen.Y);
        if (size >= Dims)
            seen.isDimmed = true;
        else if (isBackground)
            seen.largest = std::max(seen.largest, size);
    });
    return seen;
}
