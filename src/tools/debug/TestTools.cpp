/*
 * Carries out what the small developer tools do when a button is pressed or the tool is opened.
 * Each tool takes its input from a text field, a counter or the running game, changes one thing
 * there, and shows the outcome on the screen, in a label or in the log. The tools don't call each
 * other; the two for memory share ProcessMemory, and the others reach the game through its window
 * manager, effect pool or main screen. Work that takes several frames runs as a routine that waits
 * between its steps.
 */
#include "tools/debug/TestTools.h"

#include "engine/ContentService.h"
#include "engine/Device.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/ParticleSystem.h"
#include "game/GameMain.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon_GemCombine.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/SimpleTimeLimit.h"
#include "ui/framework/widgets/SlotReel.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"

#include <fstream>
#include <unistd.h>

COMPONENT(EffectCountControlTest, Component, FIELDS(EffectMaxCountText), ACTIONS(LeftButtonClick, RightButtonClick))
COMPONENT(MemoryCheckTest, Component, FIELDS(MemoryText), ACTIONS())
COMPONENT(MemoryTest, Component, FIELDS(Text_Memory, Text_Eff1_Cnt, Text_Eff2_Cnt, Text_Eff3_Cnt),
          ACTIONS(CheckMemory, ClickEff1, ClickEff2, ClickEff3))
COMPONENT(TimeLimitTest, Component, FIELDS(), ACTIONS(TestTimeLimit))
COMPONENT(GemCombineTest, Component, FIELDS(), ACTIONS(Test))
COMPONENT(DetailOpenTest, Component, FIELDS(TextIndex, Up), ACTIONS(Test))
COMPONENT(ReelTest, Component, FIELDS(Reel, ResultIndex), ACTIONS(testReel, testReel2))
COMPONENT(CoolTest, Component, FIELDS(Image_Cool), ACTIONS(TestCool))
COMPONENT(TileTest, Component, FIELDS(), ACTIONS())
COMPONENT(TestContentPacks, Component, FIELDS(), ACTIONS())

namespace {
// Amounts in bytes; 0 if the system doesn't tell them.
struct ProcessMemory {
    int64_t Virtual = 0, Private = 0;
    // The system gives these amounts in pages, so they are multiplied by the page size. With pages
    // of 4096 bytes, 1000 resident and 400 shared ones make 600 * 4096 = 2457600 private bytes. If
    // the file can't be read, the zeros from the declaration stay.
    static ProcessMemory Now() {
        int64_t size = 0, resident = 0, shared = 0;
        std::ifstream("/proc/self/statm") >> size >> resident >> shared;
        const int64_t page = sysconf(_SC_PAGESIZE);
        return {size * page, (resident - shared) * page};
    }
};
} // namespace

// --- The reel

void ReelTest::testReel() {
    Spin(ReelSpin::Normal);
}
void ReelTest::testReel2() {
    Spin(ReelSpin::Special);
}
// The items get their pictures before Init and StartReel, so that the reel already shows them when
// it turns. Pictures repeat after ten items and amounts after six: item 6 gets "Icon_Gems" with
// the amount 1 again.
void ReelTest::Spin(ReelSpin type) {
    static constexpr const char* things[]{"Item_Pouch_01", "Item_Egg",        "Item_Box_01", "Icon_Potion_Red_1",
                                          "Icon_Sword_1",  "Item_Chest_Jade", "Icon_Gems",   "Item_Chest_Gold",
                                          "Item_Parcel",   "Item_Pouch_01"};
    const int last = Reel->Items.Count() - 1;
    for (int i = 0; i <= last; ++i) Reel->SetSpriteOne(i, things[i % std::ssize(things)], 1 + i % 6);
    // Text that isn't a number counts as 0, and a place beyond the reel is moved to its nearest
    // end: with ten items, 12 becomes 9 and -3 becomes 0.
    Reel->Init(std::clamp(ParseNumberOr(ResultIndex->GetText(), 0), 0, last), nullptr);
    Reel->StartReel(type);
}

// --- The details of items

void DetailOpenTest::Test() {
    UIManager& windows = *UIManager::instance;
    windows.UIOpen_DetailItem(ParseNumberOr(TextIndex->GetText(), 0), false, ParseNumberOr(Up->GetText(), 0),
                              enum_UICon_Item_DetailOpenType::BaseInfo);
    const auto window = windows.Find<UICon_Item_Detail>(enum_UICon::UICon_Item_Detail);
    const auto panel = window ? window->_ItemDetailCon_Base() : nullptr;
    if (!panel) return; // the window is loaded for the first time and isn't ready yet
    const RectTransform& own = panel->Rect_Own();
    Log::Info("({}, {}) , ({}, {})", own.Width(), own.Height(), own.AnchoredPosition().X, own.AnchoredPosition().Y);
}

// --- The number of effects

void EffectCountControlTest::Add(int count) {
    // This is a reference to the pool's own limit, so the change counts for the game at once.
    // Enabled calls this with 0, which changes nothing and only fills the label.
    int& most = Game().EffectPoolManager->MaxLive;
    most += count;
    EffectMaxCountText->SetText(std::to_string(most));
}
void EffectCountControlTest::LeftButtonClick() {
    if (Game().EffectPoolManager->MaxLive > 0) Add(-25);
}
void EffectCountControlTest::RightButtonClick() {
    Add(25);
}

// --- Memory

void MemoryCheckTest::Step() {
    // The percentage is the private part of the virtual size, while the megabytes before it are
    // the virtual size itself. A size of 0 means that the system told nothing, and the check
    // avoids dividing by it.
    const ProcessMemory memory = ProcessMemory::Now();
    const float part = memory.Virtual > 0 ? static_cast<float>(memory.Private) / static_cast<float>(memory.Virtual) : 0;
    MemoryText->SetText(fmt::format("Memory Use\n{}MB({}%)\n{}GB", memory.Virtual >> 20, part * 100,
                                    static_cast<float>(Device().MemoryMegabytes) / 1024));
}

void MemoryTest::Started() {
    // The method is named as text, so whoever renames CheckMemory must change this string and the
    // list of actions too.
    Repeat("CheckMemory", 1, 1);
}
void MemoryTest::CheckMemory() {
    const ProcessMemory memory = ProcessMemory::Now();
    Text_Memory->SetText(fmt::format("Memory : {} / {}", memory.Private, memory.Virtual));
}
// The caller passes the counter and the label that belong together, so each shape is counted on
// its own. Without a character nothing is made and the count stays. Nothing lowers the count: it
// tells how many effects were made.
void MemoryTest::Add(EffectShape shape, int& count, const Ref<Text>& label) {
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    const Ref<SceneObject> effect = SceneObject::Create("Effect", own->GetObjChildEffect());
    effect->SetPosition(own->bottomPos->Position());
    effect->SetRotation(own->bottomPos->Rotation());
    const Ref<ParticleSystem> particles = effect->AddComponent<ParticleSystem>();
    particles->Shape = shape;
    // Looping keeps the effects from ending, so that their memory adds up with each press.
    particles->Loops = true;
    particles->Play();
    label->SetText(std::to_string(++count));
}
void MemoryTest::ClickEff1() {
    for (int i = 0; i <= 100; ++i) Add(EffectShape::Burst, eff1Cnt, Text_Eff1_Cnt);
}
void MemoryTest::ClickEff2() {
    Add(EffectShape::Slash, eff2Cnt, Text_Eff2_Cnt);
}
void MemoryTest::ClickEff3() {
    Add(EffectShape::Ring, eff3Cnt, Text_Eff3_Cnt);
}

// --- Times

void TimeLimitTest::TestTimeLimit() {
    constexpr uint32_t Second = 1000;
    static constexpr uint32_t Times[]{10, 200, 4000, 0}; // seconds for each press, one for each format; 0 hides it
    const Ref<SimpleTimeLimit> limit = SimpleTimeLimit::OnMainScreen();
    if (!limit) return;
    // The presses give 10, 200, 4000 and 0 seconds, and the fifth begins again with 10. The
    // counter moves only after the countdown was found, so a press without one doesn't use up a
    // time.
    const uint32_t seconds = Times[presses++ % std::size(Times)];
    limit->bIsStop = seconds == 0;
    // TimeTic is in milliseconds: 200 seconds become 200000.
    limit->TimeTic = seconds * Second;
    limit->StrMsg = fmt::format("{} s", seconds);
    limit->test_TimeLimit();
}

void CoolTest::TestCool() {
    ShowPart(Image_Cool, true);
    Image_Cool->SetFillAmount(0);
    Start(Cool(1.5f, 3));
}
// Starts with the rest of a longer wait: with 1.5 of 3 seconds left and a frame of 0.06, the first
// filling is 1.44 / 3 = 0.48.
Routine CoolTest::Cool(float rest, float whole) {
    for (rest -= Clock::FrameTime(); rest > 0; rest -= Clock::FrameTime()) {
        Image_Cool->SetFillAmount(rest / whole);
        co_await NextFixedStep();
    }
    // The loop ends without drawing once the rest is 0 or less, so the last sliver has to be
    // removed here.
    Image_Cool->SetFillAmount(0);
}

// --- Gems

void GemCombineTest::Test() {
    // Nothing happens unless the window is loaded and has its part for joining gems. The Test
    // called here is that part's own method, which does the work.
    const auto window = UICon_Upgrade::Loaded();
    if (window && window->_UpgradeCon_GemCombine) window->_UpgradeCon_GemCombine->Test();
}

// --- JSON

void TileTest::Started() {
    const Json members = Json::Object({{"FRSN", "1"}, {"RTSS", "2"}, {"DateTime", "3"}});
    // Writing, parsing and writing again shows in one line whether the members survive both
    // directions.
    Log::Info("{}", Json::Parse(members.Write()).Write());
}

// --- Content packs

// The content service knows the packs since the client's start.
Routine TestContentPacks::FetchAll() {
    constexpr const char* Label = "ALL";
    Log::Info(" [ALL] 다운로드 사이즈: {} bytes", ContentService::DownloadSize(Label));
    // The routine holds this pointer while it waits, so the operation lives at least until the
    // loop is done.
    const std::shared_ptr<ContentOperation> packs = ContentService::Download(Label);
    // GoOn is asked once a frame until it returns true. The log gets a line only while it returns
    // false, so the last percentage written can be below 100.
    while (!packs->GoOn()) {
        const int64_t bytes = packs->Bytes(), total = packs->TotalBytes();
        // The total can still be 0, and then the percentage is 0 instead of a division by zero; 50
        // of 200 bytes give 25.00%.
        const double percent = total > 0 ? 100.0 * static_cast<double>(bytes) / static_cast<double>(total) : 0;
        Log::Info("{}/{} bytes ({:.2f}%)", bytes, total, percent);
        co_await NextFrame();
    }
}
