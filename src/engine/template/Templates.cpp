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
// There are hundreds, of which a run needs a part: each is read when it is first used.
struct Layout {
    std::string Path, Text; // the text of a file is only looked at
    bool IsRead = false;
    std::vector<LayoutEntry> Entries = {};
};
std::map<std::string, Layout>& Layouts() {
    static std::map<std::string, Layout> layouts;
    return layouts;
}
std::mutex layoutsLock; // another thread may read them ahead
std::vector<LayoutEntry> EntriesOf(const std::string& path, const std::string& text, const std::string& name) {
    return ReadLayout(path.empty() ? text : Files::Read(path).value_or(""), name);
}
std::unordered_map<std::type_index, Templates::Maker>& Makers() {
    static std::unordered_map<std::type_index, Templates::Maker> makers;
    return makers;
}
} // namespace

void Templates::ReadFolder(const std::string& folder) {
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
            hold.unlock(); // no frame waits for a file that it doesn't need
            std::vector<LayoutEntry> entries = EntriesOf(path, text, name);
            std::this_thread::sleep_for(std::chrono::milliseconds(1)); // the frames come first
            hold.lock();
            if (layout.IsRead || layout.Path != path || layout.Text != text) continue; // a frame was sooner
            layout.Entries = std::move(entries);
            layout.IsRead = true;
        }
    });
}
// A class without a layout of its own looks like its base.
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
    Ref<SceneObject> Aside; // a hidden object, in which it is made
    Ref<SceneObject> Made;  // none until that has come to its end
    std::unique_ptr<LongWork> Making;
};
std::map<std::string, MadeAhead>& AllMadeAhead() {
    static std::map<std::string, MadeAhead> all;
    return all;
}
} // namespace

// Where time stands still within a frame, all is made at once.
bool Templates::MakeAhead(const std::string& name, double seconds) {
    const FramePart part("making", [&] { return name; });
    MadeAhead& ahead = AllMadeAhead()[name];
    if (!ahead.Aside) {
        ahead.Aside = SceneObject::Create("Made ahead");
        ahead.Aside->SetActive(false);
        ahead.Aside->KeepAcrossScenes(); // it is for the next one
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
    object->Awaken(); // everything was made without hooks; they run now, with all fields filled
    return object;
}
Ref<SceneObject> Templates::MakeAsleep(const std::string& name) {
    return TemplateBuilder().Build(name, nullptr);
}
