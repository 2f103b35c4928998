// Where the objects of a template stand: the attributes of a layout entry turned into rectangles and layouts.
#pragma once

class SceneObject;
struct LayoutEntry;
enum class TextAnchor;

void PlaceByEntry(SceneObject& object, const LayoutEntry& entry);
// Gives the object the layout that its entry names, by kind (row, column, grid) or by layout=.
void ArrangeChildren(SceneObject& object, const LayoutEntry& entry);
// The size it should have in a layout unless its entry says another.
void SuggestSize(SceneObject& object, const LayoutEntry& entry, float width, float height);

// What align= names: "left", "topright", "center"; the upper left corner when it says nothing.
TextAnchor AlignmentNamed(const std::string& name);
