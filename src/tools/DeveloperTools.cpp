/*
 * Keeps the tools as named children of one canvas, made on first use and found by its name
 * afterwards. A child with the tool's name means it exists, so no other record is needed; the log
 * is hidden instead of destroyed. Showing log text works apart from this, on the label and list
 * passed in.
 */
#include "tools/DeveloperTools.h"

#include "boot/scenes/CanvasOrder.h"
#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "tools/LogToTextScript.h"
#include "tools/ToolResouceReader.h"
#include "tools/debug/DeveloperTests.h"

Ref<SceneObject> DeveloperTools::Layer() {
    if (const Ref<SceneObject> made = SceneObject::FindAny(LayerName)) return made;
    const Ref<SceneObject> layer = SceneObject::Create(LayerName);
    layer->AddComponent<Canvas>()->SetSortingOrder(CanvasOrder::ForDevelopers);
    layer->KeepAcrossScenes();
    return layer;
}

std::string DeveloperTools::Toggle(const std::string& name) {
    const Ref<SceneObject> layer = Layer(), open = layer->FindChild(name);
    // reads the tables if the game hasn't yet
    if (const auto reader = layer->GetComponent<ToolResouceReader>())
        reader->FillPacks();
    else
        layer->AddComponent<ToolResouceReader>();
    // The log tool keeps collecting entries while it is closed.
    if (const auto log = open ? open->GetComponent<LogToTextScript>() : nullptr) {
        if (log->Content->ActiveSelf())
            log->Close();
        else
            log->Open();
        return "";
    }
    if (open) {
        SceneObject::Destroy(open);
        return "";
    }
    // A test gets the name first; a template is tried only if no test takes it.
    if (DeveloperTests::Open(name, layer)) return "";
    const Ref<SceneObject> made = Templates::Make(name, layer);
    if (!made) return "there is no such tool";
    if (const auto log = made->GetComponent<LogToTextScript>()) log->Open();
    return "";
}

void DeveloperTools::ShowLog(const std::string& log, Text& label, const Ref<ScrollView>& list) {
    constexpr float AtEnd = 0.01f;
    // Measured before the new text changes the content's height. At position 0.005 the list
    // follows; at 0.3 it stays, unless the content fits the viewport.
    const bool follows =
        list && (list->Content->Height() <= list->Viewport->Height() || list->VerticalPosition() < AtEnd);
    label.SetText(log);
    if (!follows) return;
    // The layout must have its new height before the list moves to 0, its end.
    list->Content->RebuildNow();
    list->SetVerticalPosition(0);
}
