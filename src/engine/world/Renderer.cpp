/*
 * Gives a renderer its own copies of shared materials, and lists pictures in Shown while they are
 * enabled.
 */
#include "engine/world/Renderer.h"

#include "engine/ClassInfo.h"
#include "engine/world/Material.h"
#include "engine/world/Shown.h"

COMPONENT(Renderer, Component, FIELDS(SharedMaterials, SortingLayer, SortingOrder), ACTIONS())
COMPONENT(MeshRenderer, Renderer, FIELDS(), ACTIONS())
COMPONENT(SpriteRenderer, Renderer, FIELDS(Sprite, Tint, Size), ACTIONS())

const List<std::shared_ptr<Material>>& Renderer::Materials() {
    for (auto& material : SharedMaterials) {
        if (!material || own.Contains(material)) continue;
        // The copy takes the place of the shared entry, so later calls find it in `own` and leave
        // it alone.
        material = Material::Copy(*material);
        own.Add(material);
    }
    // Forgets copies that have since been replaced in SharedMaterials.
    own.RemoveAll([&](const auto& material) { return !SharedMaterials.Contains(material); });
    return SharedMaterials;
}

void SpriteRenderer::Enabled() {
    Shown<SpriteRenderer>::Add(this);
}
void SpriteRenderer::Disabled() {
    Shown<SpriteRenderer>::Remove(this);
}
