// Runs the layouts of the interface that something has changed for. Only the engine's own sources use it.
#pragma once

class RectTransform;
enum class Axis;

class LayoutPass {
public:
    // The size, the wishes or the children of a rectangle changed: its own layout and those around it that depend on it
    // run at the end of the frame.
    static void Mark(RectTransform& rectangle);
    static void Run();
    static void Rebuild(RectTransform& rectangle);

private:
    static void Apply(RectTransform& rectangle, Axis axis);
};
