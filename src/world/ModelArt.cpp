/*
 * Gives a model's renderers changed materials for a while and puts the first ones back later.
 * CheckInit notes the materials by renderer and slot before ChangeMaterials swaps any of them for
 * copies, and a dirty flag tells GiveBack that there is something to return. Outlines and overlays
 * leave these slots alone: they are copies of the renderers' objects with one material in every
 * slot, and last until they are removed.
 */
#include "world/ModelArt.h"

#include "engine/world/Material.h"
#include "engine/world/Renderer.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "world/CutoutSetting.h"
#include "world/field/MaterialPoolManager.h"

namespace {
// Both lie below Model::UsualQueue: 1950 for the overlay, 2600 for the outline, 2700 for the
// model. Keep that order when one of them changes.
constexpr int OutlineQueue = 2600, PlayerQueue = 1950;

bool IsPooled(const std::shared_ptr<Material>& material) {
    return material && MaterialPoolManager::IsPooled(*material);
}

// `call` gets the slot itself and can put another material there. Empty slots are passed on too,
// so a callback that reads the material has to check for null first.
template <typename F>
void ForEachMaterial(const List<Ref<Renderer>>& renderers, F call) {
    for (const Ref<Renderer>& renderer : renderers)
        if (renderer)
            for (std::shared_ptr<Material>& slot : renderer->SharedMaterials) call(slot);
}

void RemoveCopies(List<Ref<Renderer>>& copies) {
    for (const Ref<Renderer>& copy : copies)
        if (copy) SceneObject::Destroy(&copy->Object());
    // AddCopies builds new copies only if the list is empty, so it must not keep the destroyed
    // ones.
    copies.Clear();
}

// The layer in which the outlines of models are drawn; none if models keep the layers of their templates.
std::optional<int> SetOutlineLayer() {
    if (!TextDataHolder::InstanceCheck()) return Layers::Index("Default");
    const std::string* wish = TextDataHolder::GetTextData_Define().m_dicTextData_Define.Find("OutlineOptimize");
    // A missing entry counts as "1"; any other value leaves the layers as they are.
    const bool isWanted = !wish || *wish == "1";
    return isWanted ? std::optional(Layers::Index("OutlineObject")) : std::nullopt;
}
} // namespace

void ModelArt::CheckInit() {
    if (_initted) return;
    _initted = true;
    // A null renderer gets an empty list, so that an index means the same renderer in both lists.
    for (const Ref<Renderer>& renderer : _Renderers)
        _originMatsList.Add(renderer ? renderer->SharedMaterials : List<std::shared_ptr<Material>>());
}

void ModelArt::GiveBack() {
    if (!_materialDirty) return;
    for (int i = 0; i < _Renderers.Count(); ++i) {
        if (!_Renderers[i] || !_originMatsList.Has(i)) continue;
        List<std::shared_ptr<Material>>& now = _Renderers[i]->SharedMaterials;
        const List<std::shared_ptr<Material>>& own = _originMatsList[i];
        for (int slot = 0; slot < now.Count() && slot < own.Count(); ++slot) {
            // A slot that still holds its own material is skipped, or the pool would receive
            // something that the model goes on using.
            if (now[slot] == own[slot] || !IsPooled(now[slot])) continue;
            if (GameMain::Instance && Game().MaterialPoolManager_) Game().MaterialPoolManager_->Pool(now[slot]);
            now[slot] = own[slot];
        }
    }
    _materialDirty = false;
}

void ModelArt::ChooseLayer() {
    // Worked out at the first call and then kept for all models; later changes to the tables have
    // no effect.
    static const std::optional<int> _outlineLayer = SetOutlineLayer();
    if (!_outlineLayer) return;
    for (const Ref<Renderer>& renderer : _Renderers)
        if (renderer) renderer->Object().Layer = *_outlineLayer;
}

// --- Looks

std::shared_ptr<Material> ModelArt::GetPooledMaterial(const std::shared_ptr<Material>& material) {
    CheckInit();
    // Several looks in a row thus change the same copy, and none undoes the one before.
    if (IsPooled(material)) return material;
    std::shared_ptr<Material> copy;
    if (GameMain::Instance && Game().MaterialPoolManager_) copy = Game().MaterialPoolManager_->OutPool(material);
    // Without a copy from the pool one is made here, unless the name shows that the material is a
    // copy already: "Body" is copied, "Body(Clone)" is used as it is.
    if (!copy) copy = material->Name.find("(Clone)") == std::string::npos ? Material::Copy(*material) : material;
    _materialDirty = true;
    return copy;
}

void ModelArt::ChangeMaterials(const std::function<void(Material&)>& change) {
    ForEachMaterial(_Renderers, [&](std::shared_ptr<Material>& slot) {
        if (!slot) return;
        slot = GetPooledMaterial(slot);
        change(*slot);
    });
}

void ModelArt::ShowOnly(const std::shared_ptr<Material>& material) {
    ForEachMaterial(_Renderers, [&](std::shared_ptr<Material>& slot) { slot = material; });
}

void ModelArt::SetRenderQueue(int queue) {
    ForEachMaterial(_Renderers, [&](const std::shared_ptr<Material>& slot) {
        if (slot) slot->RenderQueue = queue;
    });
}

void ModelArt::CutOutOnOff(bool On) {
    for (const Ref<Renderer>& renderer : _Renderers) {
        if (!renderer) continue;
        for (const Ref<Component>& part : renderer->Object().Components())
            if (Ref<CutoutSetting> cutout = part.As<CutoutSetting>()) cutout->CutOutOnOff(On);
    }
}

// --- Copies

void ModelArt::AddCopies(List<Ref<Renderer>>& copies, const std::shared_ptr<Material>& material, int queue) {
    // Only the first call makes copies. A later one just exchanges their material, which is how an
    // outline changes its colour.
    if (copies.Empty()) {
        copies.Resize(static_cast<size_t>(_Renderers.Count()));
        for (int i = 0; i < _Renderers.Count(); ++i) {
            if (!_Renderers[i]) continue;
            SceneObject& original = _Renderers[i]->Object();
            const Ref<SceneObject> object = SceneObject::Copy(&original, original.Parent());
            copies[i] = object->GetComponent<Renderer>();
            if (!copies[i]) SceneObject::Destroy(object);
        }
    }
    if (!material) return;
    ForEachMaterial(copies, [&](std::shared_ptr<Material>& slot) {
        slot = material;
        slot->RenderQueue = queue;
    });
}

void ModelArt::ShowOutline(const std::shared_ptr<Material>& material) {
    AddCopies(_TargetRenderers, material, OutlineQueue);
}
void ModelArt::RemoveOutline() {
    RemoveCopies(_TargetRenderers);
}

void ModelArt::ShowOverlay(const std::shared_ptr<Material>& material) {
    AddCopies(_PlayerRenderers, material, PlayerQueue);
    // ChooseLayer may have moved the originals to the layer of outlines; the overlay belongs in
    // Default whatever they have.
    for (const Ref<Renderer>& copy : _PlayerRenderers)
        if (copy) copy->Object().Layer = Layers::Index("Default");
}
void ModelArt::RemoveOverlay() {
    RemoveCopies(_PlayerRenderers);
}
