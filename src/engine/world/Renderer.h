// Components that show bodies and pictures in the world, with the materials of their surfaces.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Material;

class Renderer : public Component {
public:
    // Materials that several renderers can share. A change of one is seen on all of them. Entries may be null.
    List<std::shared_ptr<Material>> SharedMaterials;
    // Materials that only this renderer has. The first call makes copies of the shared ones.
    const List<std::shared_ptr<Material>>& Materials();

    // What stands nearer to the camera is drawn over what is further away. Pictures at the same place are drawn in this
    // order, the lowest first; those on the layer "Shadow" lie below everything that stands in the field.
    int SortingOrder = 0;
    std::string SortingLayer;
    static constexpr const char* ShadowLayer = "Shadow";

    Renderer() : Component(Steps::None) {}

private:
    List<std::shared_ptr<Material>> own; // those entries of SharedMaterials that are copies of its own
};

// The surface of a body. Figures draw themselves (see FieldThing.h), so this only holds the materials.
class MeshRenderer : public Renderer {};

// A picture that stands in the field and faces the camera.
class SpriteRenderer : public Renderer {
public:
    std::string Sprite; // its name; empty for none
    Color Tint;
    Vector2 Size{1, 1}; // in units of the world

protected:
    void Enabled() override;
    void Disabled() override;
};
