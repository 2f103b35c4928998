/*
 * Keeps lists of buttons by topic and shows one topic at a time on a page made from a template.
 * Static DeveloperTests objects enter their lists when they are constructed. Open copies a list,
 * adds a button that closes the page, and hands it to TestPage::Show; Press then runs the chosen
 * entry with the page, through which the test reads numbers and reports.
 */
#include "tools/debug/DeveloperTests.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/template/Templates.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "tools/DeveloperTools.h"

COMPONENT(TestPage, Component, FIELDS(Input_Number, Button_Test, Text_Result), ACTIONS(Press))

static std::map<std::string, std::vector<DeveloperTests::Test>>& Topics() {
    // Made on first use, because static objects of other source files register here in an order
    // that isn't fixed.
    static std::map<std::string, std::vector<DeveloperTests::Test>> topics;
    return topics;
}

DeveloperTests::DeveloperTests(const std::string& topic, std::vector<Test> tests) {
    // A second list for the same topic replaces the first.
    Topics()[topic] = std::move(tests);
}

Ref<SceneObject> DeveloperTests::Open(const std::string& topic, const Ref<SceneObject>& layer) {
    const auto found = Topics().find(topic);
    std::vector<Test> tests;
    if (found != Topics().end()) tests = found->second;
    if (topic == "DeveloperTests")
        for (const auto& [name, all] : Topics())
            tests.emplace_back(name, [name = name] { DeveloperTools::Toggle(name); });
    // Must come before the closing button is added, or an unknown topic would open a page with
    // that button alone.
    if (tests.empty()) return nullptr;
    tests.emplace_back("닫기", [topic] { DeveloperTools::Toggle(topic); });
    const auto page = Templates::Make<TestPage>("TestPage", layer);
    page->Object().SetName(topic);
    page->Show(std::move(tests));
    return Ref<SceneObject>(&page->Object());
}

void TestPage::Show(std::vector<DeveloperTests::Test> tests) {
    shown = std::move(tests);
    for (int i = 0; i < Button_Test.Count(); ++i) {
        const bool isUsed = i < std::ssize(shown);
        ShowWithBox(Button_Test[i], isUsed);
        if (isUsed) Button_Test[i]->SetText(shown[i].Label);
    }
    if (std::ssize(shown) > Button_Test.Count()) Log::Error("The page has no room for {} tests", shown.size());
}
void TestPage::Press(int test) {
    shown[test].Run(*this);
}

int TestPage::Number(int place) const {
    return ParseNumberOr(Input_Number[place]->GetText(), 0);
}
void TestPage::Tell(const std::string& result) {
    Log::Info("{}", result);
    Text_Result->SetText(result);
}
void TestPage::Measure(bool begins) {
    if (begins) time = 0;
    // Ending leaves the last time on display.
    isMeasuring = begins;
}
void TestPage::Step() {
    if (!isMeasuring) return;
    time += Clock::FrameTime();
    Text_Result->SetText(fmt::format("{:.2f}", time));
}
