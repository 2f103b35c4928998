#include "engine/world/Renderer.h"

#include "engine/ClassInfo.h"
#include "engine/world/Material.h"
#include "engine/world/Shown.h"

COMPONENT(Renderer, Component, FIELDS(SharedMaterials, SortingOrder, SortingLayer, CastsShadow), ACTIONS())
COMPONENT(MeshRenderer, Renderer, FIELDS(Mesh), ACTIONS())
COMPONENT(SpriteRenderer, Renderer, FIELDS(Sprite, Tint, Size, FlipX, FlipY), ACTIONS())

std::shared_ptr<Material> Renderer::SharedMaterial() const {
    return SharedMaterials.Empty() ? nullptr : SharedMaterials[0];
}
void Renderer::SetSharedMaterial(const std::shared_ptr<Material>& material) {
    if (SharedMaterials.Empty())
        SharedMaterials.Add(material);
    else
        SharedMaterials[0] = material;
}

const List<std::shared_ptr<Material>>& Renderer::Materials() {
    for (auto& material : SharedMaterials) {
        if (!material || own.Contains(material)) continue;
        material = Material::Copy(*material);
        own.Add(material);
    }
    own.RemoveAll([&](const auto& material) { return !SharedMaterials.Contains(material); });
    return SharedMaterials;
}
std::shared_ptr<Material> Renderer::OwnMaterial() {
    return Materials().Empty() ? nullptr : SharedMaterials[0];
}

void SpriteRenderer::Enabled() {
    Shown<SpriteRenderer>::Add(this);
}
void SpriteRenderer::Disabled() {
    Shown<SpriteRenderer>::Remove(this);
}
