// The art that the template of a model may bring: renderers with materials. Looks work on pooled copies of these
// materials, which go back when the model is hidden, so that shared materials never change.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class Material;
class Renderer;

class ModelArt {
public:
    explicit ModelArt(const List<Ref<Renderer>>& renderers) : _Renderers(renderers) {}

    void CheckInit();   // notes which materials the renderers had first
    void GiveBack();    // shows these again
    void ChooseLayer(); // that of outlines, unless the tables leave models in the layers of their templates

    // --- Looks
    void ChangeMaterials(const std::function<void(Material&)>& change);
    void ShowOnly(const std::shared_ptr<Material>& material); // in place of all others
    void SetRenderQueue(int queue);
    void CutOutOnOff(bool On);

    // --- Copies of the renderers, which lie over them and show only this material
    void ShowOutline(const std::shared_ptr<Material>& material); // around a selected model; also changes its colour
    void RemoveOutline();
    void ShowOverlay(const std::shared_ptr<Material>& material); // is seen through what stands in front of the model
    void RemoveOverlay();

private:
    std::shared_ptr<Material> GetPooledMaterial(const std::shared_ptr<Material>& material);
    void AddCopies(List<Ref<Renderer>>& copies, const std::shared_ptr<Material>& material, int queue);

    const List<Ref<Renderer>>& _Renderers; // may contain nulls, as the next ones, which are in the same order
    List<Ref<Renderer>> _PlayerRenderers, _TargetRenderers;
    List<List<std::shared_ptr<Material>>> _originMatsList;
    bool _materialDirty = false, _initted = false;
};
