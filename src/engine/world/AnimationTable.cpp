/*
 * Keeps one table of clips, controllers and skeleton clips, filled from JSON, and hands out shared
 * pointers to its entries. Clips are read before controllers, because each state is a copy of a
 * clip with the state's own entries laid over it. An entry read later takes the place of an
 * earlier one with the same name, while whoever holds the old pointer keeps the old data. Asking
 * for an unknown clip adds a default one, so even a lookup can change the table.
 */
#include "engine/world/AnimationTable.h"

#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/Log.h"

#include <filesystem>

namespace {
using Clips = std::map<std::string, std::shared_ptr<const ClipInfo>, std::less<>>;
struct Tables {
    Clips Single;
    std::map<std::string, std::shared_ptr<const ControllerInfo>, std::less<>> Controllers;
    std::map<std::string, Clips, std::less<>> Skeletons;
};
// Made at the first call, so it is ready even if the start-up code of another file asks for a
// clip.
Tables& All() {
    static Tables tables;
    return tables;
}

std::vector<ClipLook> ReadLooks(const Json& list) {
    std::vector<ClipLook> looks;
    const auto number = [](const Json& value, double otherwise = 0) {
        return static_cast<float>(value.Real(otherwise));
    };
    for (int i = 0; i < list.Count(); ++i) {
        const Json look = list[i], move = look["move"];
        looks.push_back({number(look["at"]),
                         number(look["scale"], 1),
                         number(look["alpha"], 1),
                         number(look["turn"]),
                         {number(move[0]), number(move[1]), number(move[2])}});
    }
    std::ranges::stable_sort(looks, {}, &ClipLook::At);
    return looks;
}

// Reads a clip. What the entry doesn't say is taken from `otherwise`.
std::shared_ptr<ClipInfo> ReadClip(const std::string& name, const Json& entry, const ClipInfo& otherwise) {
    // Starts as a full copy, so each key that is missing keeps the value of `otherwise`. A state
    // {"clip": "Shine"} thus gets the length, events and looks of Shine, but its own name.
    auto clip = std::make_shared<ClipInfo>(otherwise);
    clip->Name = name;
    double length = entry["length"].Real(clip->Length);
    // A length that is zero, negative, a million or more, or not a number becomes 0.
    // Animated::Proceed doesn't divide by 0, but ends such a clip at its first step unless it
    // loops.
    clip->Length = length > 0 && length < 1e6 ? static_cast<float>(length) : 0;
    clip->Loops = entry["loop"].Bool(clip->Loops);
    clip->SpeedBy = entry["speed"].Text(clip->SpeedBy);
    clip->Picture = entry["picture"].Text(clip->Picture);
    clip->Lean = static_cast<float>(entry["lean"].Real(clip->Lean));
    if (entry.Has("events")) {
        // A list of events replaces the inherited one as a whole; an empty list removes the
        // events.
        clip->Events.clear();
        for (int i = 0; i < entry["events"].Count(); ++i) {
            Json event = entry["events"][i];
            clip->Events.push_back({static_cast<float>(event["at"].Real()), event["call"].Text()});
            if (event.Has("with")) clip->Events.back().With = event["with"].Text();
        }
        // Proceed runs the events in the order of this list. Those with the same time stay in the
        // order of the file.
        std::stable_sort(clip->Events.begin(), clip->Events.end(),
                         [](const ClipEvent& a, const ClipEvent& b) { return a.At < b.At; });
    }
    clip->IsSmooth = entry["smooth"].Bool(clip->IsSmooth);
    clip->Rate = static_cast<float>(entry["rate"].Real(clip->Rate));
    if (entry.Has("looks")) clip->Looks = ReadLooks(entry["looks"]);
    if (entry.Has("parts")) {
        clip->Parts.clear();
        for (const std::string& part : entry["parts"].Names())
            clip->Parts.push_back({part, ReadLooks(entry["parts"][part])});
    }
    return clip;
}

std::shared_ptr<ControllerInfo> ReadController(const std::string& name, const Json& entry) {
    auto controller = std::make_shared<ControllerInfo>();
    controller->Name = name;
    for (const std::string& state : entry["states"].Names()) {
        Json about = entry["states"][state];
        auto clip = AnimationTable::Clip(about["clip"].Text(state));
        // The state gets a clip of its own, so its changes don't reach others that play the same
        // clip. For "Progress": {"length": 2}, an unlisted clip of 1 second is added to the table,
        // and only the state's copy lasts for 2.
        controller->States.Set(state, ReadClip(state, about, *clip));
        if (controller->First.empty()) controller->First = state;
    }
    controller->First = entry["first"].Text(controller->First);
    for (int i = 0; i < entry["ways"].Count(); ++i) {
        Json way = entry["ways"][i];
        controller->Ways.push_back({.From = way["from"].Text(),
                                    .To = way["to"].Text(),
                                    .When = way["when"].Text(),
                                    .Fade = static_cast<float>(way["fade"].Real())});
        // The value may be a number or a truth value, where true counts as 1. Without "is" it
        // stays empty, and TakeWay accepts any value but 0.
        if (way.Has("is")) controller->Ways.back().Is = static_cast<float>(way["is"].Real(way["is"].Bool()));
    }
    return controller;
}

// A controller takes over what its clips say, so these must have been read before.
void ReadControllers(const Json& table) {
    for (const std::string& name : table["controllers"].Names())
        All().Controllers[name] = ReadController(name, table["controllers"][name]);
}
void ReadClips(const Json& table) {
    // Begins with the defaults and not with an earlier entry of that name, so two files can't each
    // give a part of one clip.
    for (const std::string& name : table["clips"].Names())
        All().Single[name] = ReadClip(name, table["clips"][name], {});
    for (const std::string& skeleton : table["skeletons"].Names())
        for (const std::string& name : table["skeletons"][skeleton].Names())
            All().Skeletons[skeleton][name] = ReadClip(name, table["skeletons"][skeleton][name], {});
}
} // namespace

// The states copy their clips here, so a clip that a later call reads doesn't change controllers
// that are already in the table.
bool AnimationTable::Read(std::string_view text) {
    const Json table = Json::Parse(text);
    if (!table.IsObject()) {
        Log::Error("The table of animations can't be read");
        return false;
    }
    ReadClips(table);
    ReadControllers(table);
    return true;
}

void AnimationTable::ReadFolder(const std::string& path) {
    std::error_code failure;
    std::vector<std::string> files;
    for (const auto& entry : std::filesystem::directory_iterator(path, failure))
        if (entry.path().extension() == ".json") files.push_back(entry.path().string());
    if (failure) Log::Error("There are no tables of animations in {}: {}", path, failure.message());
    // The system lists a folder in no certain order. As later files win, sorting makes the result
    // the same everywhere.
    std::sort(files.begin(), files.end());
    std::vector<Json> tables;
    for (const std::string& file : files) {
        tables.push_back(Json::Parse(Files::Read(file).value_or("")));
        if (!tables.back().IsObject()) Log::Error("The table of animations {} can't be read", file);
    }
    // Two loops, so that a controller can use a clip from a file that comes after its own.
    for (const Json& table : tables) ReadClips(table);
    for (const Json& table : tables) ReadControllers(table);
}

void AnimationTable::Clear() {
    // Clips that are still playing stay alive through the shared pointers of their components.
    All() = {};
}

std::shared_ptr<const ClipInfo> AnimationTable::Clip(std::string_view name) {
    Clips& clips = All().Single;
    auto found = clips.find(name);
    if (found != clips.end()) return found->second;
    // Stored, so that all components share the same clip.
    auto made = std::make_shared<ClipInfo>();
    made->Name = name;
    clips.emplace(name, made);
    return made;
}
std::shared_ptr<const ControllerInfo> AnimationTable::Controller(std::string_view name) {
    auto found = All().Controllers.find(name);
    return found == All().Controllers.end() ? nullptr : found->second;
}
std::shared_ptr<const ClipInfo> AnimationTable::SkeletonClip(std::string_view skeleton, std::string_view name) {
    // The skeleton's own clips come first, so a "Loop" under "Title" hides a "Loop" under "*".
    for (std::string_view owner : {skeleton, std::string_view("*")}) {
        auto clips = All().Skeletons.find(owner);
        if (clips == All().Skeletons.end()) continue;
        auto found = clips->second.find(name);
        if (found != clips->second.end()) return found->second;
    }
    return nullptr;
}
