#include "tools/play/Onlooker.h"

#include "boot/StartOptions.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Driver.h"
#include "engine/FrameTimes.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/StackTrace.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "net/CNetworkManager.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tools/play/UnfinishedTexts.h"
#include "ui/framework/FrontWindow.h"
#include "ui/framework/MoneyLists.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/tutorial/TutorialEditor.h"

COMPONENT(Onlooker, Component, FIELDS(), ACTIONS())

namespace {
constexpr size_t DeedsTold = 12;
constexpr int MostMemory = 400; // in MB, with a window in full HD

// The calls that led to this line of the log. An exception already contains its own.
std::string CallsThatLedHere(LogKind kind) {
    constexpr int OfLogItself = 4, Told = 16;
    if (kind == LogKind::Exception) return "";
    const List<std::string> lines = Split(StackTraceHere(), "\n");
    std::string calls;
    for (int i = OfLogItself; lines.Has(i) && i < OfLogItself + Told; ++i)
        calls += "\n             " + CutText(lines[i], 150);
    return "\n  It was called by:" + calls;
}

// Numbers differ each time, but the problem is the same.
std::string WithoutDigits(std::string text) {
    std::erase_if(text, [](char letter) { return letter >= '0' && letter <= '9'; });
    return text;
}
} // namespace

std::string NameForReaders(const SceneObject& object) {
    std::string name = object.Name();
    for (Ref<SceneObject> above = object.Parent(); above; above = above->Parent())
        if (above->GetComponent<UICon>() || !above->Parent()) {
            name = above->Name() + "/" + name;
            break;
        }
    for (const Ref<Text>& label : object.GetComponentsInChildren<Text>())
        if (!Trim(label->GetText()).empty())
            return name + " \"" + ReplaceAll(CutText(label->GetText(), 24), "\n", " ") + "\"";
    return name;
}

Onlooker& Onlooker::Get() {
    static Ref<Onlooker> one;
    if (!one) {
        const Ref<SceneObject> object = SceneObject::Create("Onlooker");
        object->KeepAcrossScenes();
        one = object->AddComponent<Onlooker>();
    }
    return *one;
}

void Onlooker::Created() {
    began = Clock::ExactRealTime();
    Log::Entries.Add(this, &Onlooker::Hear);
}
void Onlooker::Destroyed() {
    Log::Entries.Remove(this, &Onlooker::Hear);
}

void Onlooker::Note(std::string deed) {
    deeds.push_back(fmt::format("{:.1f} {}", Clock::ExactRealTime() - began, deed));
    if (deeds.size() > DeedsTold) deeds.pop_front();
}

void Onlooker::Find(const std::string& what) {
    const std::string line = "Found: " + what;
    if (!told.contains(WithoutDigits(line))) Log::Warning("{}", line);
}

void Onlooker::Hear(const LogEntry& entry) {
    if (entry.Kind == LogKind::Log) return;
    const bool isNew = told.insert(WithoutDigits(entry.Text)).second;
    if (!isNew) return;
    const FramePart part(FramePart::OnlyScripts); // it takes long to find the names of the calls
    const std::string path = fmt::format("{}/found-{}.png", StartOptions::Current().DataFolder(), told.size());
    fmt::print("Finding {} after {:.0f} s: {}{}\n  Before it: {}\n  A picture: {}\n", told.size(),
               Clock::ExactRealTime() - began, entry.Text, CallsThatLedHere(entry.Kind),
               fmt::join(deeds, "\n             "), path);
    std::fflush(stdout);
    Start(Picture(path));
}

Routine Onlooker::Picture(std::string path) {
    co_await EndOfFrame();
    const FramePart part(FramePart::OnlyScripts);
    if (Driver::TakePicture) Driver::TakePicture(path);
}

void Onlooker::Step() {
    constexpr double Pause = 0.5;
    if (Clock::ExactRealTime() < nextLook) return;
    nextLook = Clock::ExactRealTime() + Pause;
    const FramePart part(FramePart::OnlyScripts);
    ReadLabels();
    LookForWayOut();
    // The process of a test holds more than the client, so its memory says nothing.
    const bool isClient = !StartOptions::Current().Script.empty();
    if (isClient && Driver::MemoryTaken() > MostMemory) Find(fmt::format("More than {} MB are taken", MostMemory));
}

void Onlooker::ReadLabels() {
    for (const SceneObject* root : SceneObject::Roots())
        for (const Ref<Text>& label : root->GetComponentsInChildren<Text>()) {
            const std::string& text = label->GetText();
            if (text.empty() || !label->IsEnabled()) continue;
            const bool isNew = read.insert(text).second;
            if (isNew && IsUnfinishedText(text))
                Find(fmt::format("A label shows \"{}\": {}", text, NameForReaders(label->Object())));
        }
}

static bool HasConnection() {
    return GameMain::Instance && Game().networkMain && Game().networkMain->network_manager->is_connected();
}
// The window's button to close it: the cross of its frame, otherwise the highest of its crosses.
static Ref<SceneObject> CloseButtonOf(const UICon& window) {
    const Ref<SceneObject> ofFrame = KnownButtons::CrossOf(window);
    if (ofFrame && ofFrame->ActiveInHierarchy() && ofFrame->Rectangle()) return ofFrame;
    Ref<SceneObject> uppermost;
    for (const Ref<Button>& button : window.Object().GetComponentsInChildren<Button>()) {
        if (!KnownButtons::IsCross(button->Object())) continue;
        if (!uppermost || button->Object().Position().Y > uppermost->Position().Y) uppermost = &button->Object();
    }
    return uppermost;
}
// What lies over the button; null if nothing does.
static Ref<SceneObject> CoverOf(const SceneObject& button) {
    const Ref<SceneObject> top = Pointer::TopUnder(button.Rectangle()->ScreenBox().Center());
    return top && !top->IsChildOf(button) ? top : nullptr;
}
// A dialog within the window has an X of its own, or an answer that declines, and so has what explains something over
// that. One of them must be free.
static bool HasOwnWayOut(const UICon& dialog, const UICon& window) {
    if (!dialog.Object().IsChildOf(window.Object())) return false;
    if (const Ref<SceneObject> button = CloseButtonOf(dialog); button && !CoverOf(*button)) return true;
    const bool asks = IsDialog(dialog);
    return std::ranges::any_of(dialog.Object().GetComponentsInChildren<Button>(), [asks](const Ref<Button>& button) {
        const SceneObject& object = button->Object();
        return (KnownButtons::IsCross(object) || (asks && KnownButtons::Declines(object))) && !CoverOf(object);
    });
}
// Whether this may lie over the X of the window: another part of it, the tutorial, or a dialog that can be closed.
static bool MayCover(const UICon& over, const UICon& window) {
    return &over == &window || dynamic_cast<const TutorialEditor*>(&over) || HasOwnWayOut(over, window);
}
// A description of what covers the X of the front window; empty if nothing does.
static std::string WhatCoversWayOut(const UIManager& windows) {
    Ref<UICon> front = FrontWindow();
    for (int looked = 0; front && looked < windows.list_EscapeUICon.Count(); ++looked) {
        const Ref<SceneObject> button = CloseButtonOf(*front);
        const Ref<SceneObject> cover = button ? CoverOf(*button) : nullptr;
        const Ref<UICon> over = cover ? cover->GetComponentInParent<UICon>() : nullptr;
        if (!cover || MoneyLists::Contain(*cover) || (over && MayCover(*over, *front))) return "";
        const bool canBeClosed = over && windows.list_EscapeUICon.Contains(over);
        if (!canBeClosed)
            return fmt::format("The X of {} is covered by {}", NameForReaders(*button), NameForReaders(*cover));
        front = over; // a window that lies over the front one must be closed first
    }
    return "";
}
// The X of the front window must always be within reach, unless the client waits for the server.
void Onlooker::LookForWayOut() {
    constexpr double Patience = 6; // seconds; the title of a chapter covers the screen for some time
    const bool isFree = UIManager::instance && !Requests::IsLocked() && HasConnection();
    const std::string fault = isFree ? WhatCoversWayOut(*UIManager::instance) : "";
    if (shutIn.HasLasted(!fault.empty(), Patience)) Find(fault);
}
