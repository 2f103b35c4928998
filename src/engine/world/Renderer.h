// Bodies, pictures and their surfaces in the world.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Material;

class Renderer : public Component {
public:
    // What it shares with all that have the same; changing one changes them all. May hold empty places.
    List<std::shared_ptr<Material>> SharedMaterials;
    // Its own copies, made by the first call.
    const List<std::shared_ptr<Material>>& Materials();

    int SortingOrder = 0;
    std::string SortingLayer;
    bool CastsShadow = true;

    Renderer() : Component(Steps::None) {}

private:
    List<std::shared_ptr<Material>> own; // those of SharedMaterials that are nobody else's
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
