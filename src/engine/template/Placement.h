// Places the objects of a template: turns the attributes of a layout's entry into rectangles and layout components.
#pragma once

#include "engine/Math.h"

class SceneObject;
struct LayoutEntry;
enum class TextAnchor;

// Reads width=, height= and size=. A length that isn't given is 0.
Vector2 SizeInEntry(const LayoutEntry& entry);
// Gives the object its place and size, and tells the layout around it what it must know of them.
void PlaceByEntry(SceneObject& object, const LayoutEntry& entry);
// Adds the layout component that an entry asks for, by its name (row, column, grid) or by layout=.
void ArrangeChildren(SceneObject& object, const LayoutEntry& entry);
// Sets the size that the object has in a layout, unless its entry gives another one.
void SuggestSize(SceneObject& object, const LayoutEntry& entry, float width, float height);

// Reads the value of align=, such as "left", "topright" or "center". An empty text gives the upper left corner.
TextAnchor AlignmentNamed(const std::string& name);
