// Runs those layouts of the interface for which something has changed. Only the engine's own sources use it.
#pragma once

class RectTransform;
enum class Axis;

class LayoutPass {
public:
    // Call it when the size, the wanted size or the children of a rectangle have changed. Its layout, and those around
    // it that depend on it, then run at the end of the frame.
    static void Mark(RectTransform& rectangle);
    static void Run();                             // lays out all that is marked and can be seen
    static void Rebuild(RectTransform& rectangle); // lays out this one now, with everything below it

private:
    static void Apply(RectTransform& rectangle, Axis axis);
};
