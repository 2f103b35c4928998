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

    int SortingOrder = 0;
    std::string SortingLayer;
    bool CastsShadow = true;

    Renderer() : Component(Steps::None) {}

private:
    List<std::shared_ptr<Material>> own; // those entries of SharedMaterials that are copies of its own
};

class MeshRenderer : public Renderer {
public:
    std::string Mesh;
};

class SpriteRenderer : public Renderer {
public:
    std::string Sprite;
    Color Tint;
    Vector2 Size{1, 1};
    bool FlipX = false, FlipY = false;

protected:
    void Enabled() override;
    void Disabled() override;
};
