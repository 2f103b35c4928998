// Checks of the whole client for developers: of windows, pictures, lists and tables.
#include "tools/debug/DeveloperTests.h"

#include "engine/ClassInfo.h"
#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "protocol/EnumNames.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/RecyclingList.h"
#include "ui/framework/SafeArea.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/older/InfiniteScrollBase.h"

template <typename T, typename Action>
static void ForAll(Action action) {
    for (SceneObject* root : std::vector<SceneObject*>(SceneObject::Roots()))
        for (const Ref<T>& part : root->GetComponentsInChildren<T>(true)) action(part);
}

// Opens the first sixty kinds of windows one after the other, one each second.
static Routine IE_AllUIOpen(TestPage& page) {
    constexpr auto Last = enum_UICon::UICon_Camp; // these take a minute, which is long enough
    for (int kind = 0; kind <= ToInt(Last) && UIManager::instance; ++kind) {
        page.Tell(fmt::format("AllUIOpen: {}", kind));
        const auto window = static_cast<enum_UICon>(kind);
        const ClassInfo* const is = ClassInfo::Find(EnumName(window));
        if (!Templates::FindLayout(EnumName(window)) || (is && !is->IsA(typeid(UICon))))
            continue; // the enum value has no window of its own: it is a mere number, or a part of another window
        UIManager::instance->UIOpen(window, [](enum_UICon) {}); // some are only loaded: their callers open them
        co_await Seconds(1);
    }
}

static void AllUIOpen(TestPage& page) {
    page.StopAllRoutines();
    page.Start(IE_AllUIOpen(page));
}

// Removes all windows, so that each is made anew when it is opened. The window manager has only one dialogue box, which
// must be kept.
static void DicUIAllCliar(TestPage& page) {
    const Ref<UIManager> manager = UIManager::instance;
    if (!manager) return;
    manager->AllUIClose(true);
    List<enum_UICon> kinds = manager->dic_UICon.Keys();
    kinds.Remove(enum_UICon::UICon_NPCTalk_Container);
    for (int i = kinds.Count() - 1; i >= 0; --i) {
        const Ref<UICon> window = manager->dic_UICon[kinds[i]];
        manager->dic_UICon.Remove(kinds[i]);
        if (window) SceneObject::Destroy(Ref<SceneObject>(&window->Object()));
    }
    page.Tell(fmt::format("DicUIAllCliar: {}", kinds.Count()));
}

// Finds images without a picture.
static void FindFont(TestPage& page) {
    int found = 0;
    ForAll<Image>([&](const Ref<Image>& image) {
        if (image->HasSprite() || !image->SpriteName().empty()) return;
        const Ref<SceneObject> parent = image->Object().Parent();
        // The line ends with the picture's name, which is always empty here.
        Log::Info("Parent : {}Name : {}  /  Font : ", parent ? parent->Name() : "", image->Object().Name());
        ++found;
    });
    page.Tell(fmt::format("FindFont: {}", found));
}

static void CheckInfinityScroll(TestPage& page) {
    int bad = 0;
    ForAll<RecyclingList>([&](const Ref<RecyclingList>& list) {
        if (!list->CheckBase()) ++bad;
        list->InfinitScrollOnValueChanged(); // fills its rows again
    });
    ForAll<InfiniteScrollBase>([](const Ref<InfiniteScrollBase>& list) {
        if (list->Object().ActiveInHierarchy()) list->Resize();
    });
    page.Tell(fmt::format("CheckInfinityScroll: {}", bad));
}

static void CheckTextdata(TestPage& page) {
    page.Tell(fmt::format("CheckTextdata: {}", TextDataHolder::GetTextData_QuestInfo().CheckTextdata()));
}

// Sets the size of the canvas in its own units by the part of the screen that nothing covers.
static void FitToFreeScreen(TestPage& page) {
    constexpr Vector2 Usual{1920, 1080};
    const Ref<Canvas> canvas = UIManager::instance ? Canvas::Of(UIManager::instance->Object()) : nullptr;
    if (!canvas) return;
    const SafeArea area = SafeArea::Now();
    const Vector2 screen = Input::ScreenSize();
    const Vector2 free{screen.X * (area.Max.X - area.Min.X), screen.Y * (area.Max.Y - area.Min.Y)};
    canvas->ReferenceSize = free.X < Usual.X && free.Y < Usual.Y ? Usual : free;
    page.Tell(fmt::format("{} x {}", canvas->ReferenceSize.X, canvas->ReferenceSize.Y));
}

static const DeveloperTests checks("ClientChecks", {{"창 모두 열기", AllUIOpen},
                                                    {"창 모두 버리기", DicUIAllCliar},
                                                    {"빈 그림 찾기", FindFont},
                                                    {"목록 검사", CheckInfinityScroll},
                                                    {"표 검사", CheckTextdata},
                                                    {"화면 크기 맞추기", FitToFreeScreen}});
