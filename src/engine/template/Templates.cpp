#include "engine/template/Templates_Known.h"

#include "engine/Background.h"
#include "engine/ClassInfo.h"
#include "engine/Files.h"
#include "engine/FrameTimes.h"
#include "engine/Log.h"
#include "engine/LongWork.h"

#include <chrono>
#include <filesystem>
#include <mutex>
#include <thread>

namespace {
// A layout. There are hundreds of them and a run needs only some, so each is read when it is first used.
struct Layout {
    std::string Path, Text; // Text is only used for a layout that isn't in a file
    bool IsRead = false;
    std::vector<LayoutEntry> Entries = {};
};
std::map<std::string, Layout>& Layouts() {
    static std::map<std::string, Layout> layouts;
    return layouts;
}
std::mutex layoutsLock; // another thread may be reading layouts ahead
std::vector<LayoutEntry> EntriesOf(const std::string& path, const std::string& text, const std::string& name) {
    return ReadLayout(path.empty() ? text : Files::Read(path).value_or(""), name);
}
std::unordered_map<std::type_index, Templates::Maker>& Makers() {
    static std::unordered_map<std::type_index, Templates::Maker> makers;
    return makers;
}
} // namespace

void Templates::ReadFolder(const std::string& folder) {
    std::lock_guard hold(layoutsLock);
    for (const std::string& looks : {folder + "/looks.txt", folder + "/parts.txt"})
        AddLooks(Files::Read(looks).value_or(""), looks);
    std::error_code error;
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder, error)) {
        if (file.path().extension() != ".layout") continue;
        Layouts()[file.path().stem().string()] = {file.path().string(), ""};
    }
    if (error) Log::Error("The layouts in {} can't be read: {}", folder, error.message());
}
void Templates::SetLayout(const std::string& name, std::string_view text) {
    std::lock_guard hold(layoutsLock);
    Layout& layout = Layouts()[name];
    if (!layout.Path.empty() || layout.Text != text) layout = {"", std::string(text)};
}
void Templates::ReadAhead() {
    RunLongInBackground([] {
        std::unique_lock hold(layoutsLock);
        for (auto& [name, layout] : Layouts()) {
            if (layout.IsRead) continue;
            const std::string path = layout.Path, text = layout.Text;
            hold.unlock(); // unlocked while reading, so that no frame has to wait for this file
            std::vector<LayoutEntry> entries = EntriesOf(path, text, name);
            std::this_thread::sleep_for(std::chrono::milliseconds(1)); // leaves the processor to the frames
            hold.lock();
            // A frame has read or changed the layout meanwhile.
            if (layout.IsRead || layout.Path != path || layout.Text != text) continue;
            layout.Entries = std::move(entries);
            layout.IsRead = true;
        }
    });
}
// A class without a layout of its own uses that of its base class.
const std::vector<LayoutEntry>* Templates::FindLayout(const std::string& name) {
    {
        std::lock_guard hold(layoutsLock);
        auto found = Layouts().find(name);
        if (found != Layouts().end()) {
            Layout& layout = found->second;
            if (!layout.IsRead) {
                const FramePart part("reading the layout", [&] { return name; });
                layout.Entries = EntriesOf(layout.Path, layout.Text, name);
                layout.IsRead = true;
            }
            return layout.Entries.empty() ? nullptr : &layout.Entries;
        }
    }
    const ClassInfo* type = ClassInfo::Find(name);
    const ClassInfo* base = type ? type->Base() : nullptr;
    return base ? FindLayout(base->Name) : nullptr;
}
bool HasLayoutOfItsOwn(const std::string& name) {
    return Layouts().contains(name);
}

void Templates::SetMaker(const std::type_info& type, Maker maker) {
    Makers()[type] = std::move(maker);
}
const Templates::Maker* MakerOf(const ClassInfo& type) {
    for (const ClassInfo* at = &type; at; at = at->Base())
        if (const auto maker = Makers().find(*at->Type); maker != Makers().end()) return &maker->second;
    return nullptr;
}

namespace {
struct MadeAhead {
    Ref<SceneObject> Aside; // a hidden object, below which the template is made
    Ref<SceneObject> Made;  // null until the template is complete
    std::unique_ptr<LongWork> Making;
};
std::map<std::string, MadeAhead>& AllMadeAhead() {
    static std::map<std::string, MadeAhead> all;
    return all;
}
} // namespace

// With a manual clock, time doesn't pass here, so one call makes the whole template.
bool Templates::MakeAhead(const std::string& name, double seconds) {
    const FramePart part("making", [&] { return name; });
    MadeAhead& ahead = AllMadeAhead()[name];
    if (!ahead.Aside) {
        ahead.Aside = SceneObject::Create("Made ahead");
        ahead.Aside->SetActive(false);
        ahead.Aside->KeepAcrossScenes(); // the template may be for the next scene
        ahead.Making = std::make_unique<LongWork>([name, &ahead](LongWork& making) {
            TemplateBuilder builder;
            builder.making = &making;
            ahead.Made = builder.Build(name, ahead.Aside);
        });
    }
    return ahead.Making->GoOn(seconds);
}

Ref<SceneObject> Templates::TakeUp(const std::string& name, const Ref<SceneObject>& parent) {
    const auto found = AllMadeAhead().extract(name);
    if (!found || !found.mapped().Aside) return nullptr;
    const MadeAhead& ahead = found.mapped();
    ahead.Making->GoOn(LongWork::ToItsEnd);
    if (ahead.Made) ahead.Made->SetParent(parent, Keep::Local);
    if (ahead.Made && parent) ahead.Made->SetLayerOfAll(parent->Layer);
    SceneObject::Destroy(ahead.Aside);
    return ahead.Made;
}

Ref<SceneObject> Templates::Make(const std::string& name, const Ref<SceneObject>& parent) {
    const FramePart part("making", [&] { return name; });
    Ref<SceneObject> object = TakeUp(name, parent);
    if (!object) object = TemplateBuilder().Build(name, parent);
    if (!object) return nullptr;
    const FramePart waking("waking", [&] { return name; });
    object->Awaken(); // no hook has run so far; now all fields are filled, and the hooks are called
    return object;
}
Ref<SceneObject> Templates::MakeAsleep(const std::string& name) {
    return TemplateBuilder().Build(name, nullptr);
}
