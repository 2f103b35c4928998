// Messages in passing: lines over the head, and lists of changed stats.
#include "ui/items/ItemsFixture.h"

#include "engine/Assets.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/world/Animation.h"
#include "map/EffectEndEvent.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UISoundManager.h"
#include "ui/hud/messages/MsgMover.h"
#include "ui/hud/messages/StatMessage_Management.h"
#include "world/field/GOPoolManager.h"

namespace {
class MessagesTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().gameOption->_iMessageTime = 0.5f;
    }
    template <typename T>
    Ref<T> Make(const char* name, const std::string& layout) {
        Templates::SetLayout(name, name + layout);
        return Templates::Make<T>(name, canvas);
    }
};

std::string TextOf(const MessageRows& list) {
    std::string lines;
    for (const auto& row : list.List_CurUsed) lines += row->text->GetText();
    return lines;
}
} // namespace

TEST_F(MessagesTest, ChangedStatsAppearOneByOne) {
    const auto list = Make<StatMessage_Management>("StatMessage_Management", "\n  Parent\n  StartReady x2\n");
    std::string used;
    List<StatMessage_Management::StatMessage_Value> values;
    for (const char* line : {"a", "", "b", "c"}) {
        values.Add(StatMessage_Management::StatMessage_Value(line));
        values[values.Count() - 1].Event_On_Use.Add([&used, line] { used += line; });
    }
    list->AddList(values);
    EXPECT_EQ(TextOf(*list), "a");
    Pass(0.6);
    EXPECT_EQ(TextOf(*list), "ab");
    Pass(0.5);
    EXPECT_EQ(TextOf(*list), "abc") << "a third row was made";
    EXPECT_EQ(used, "abc");
    list->List_CurUsed[0]->AnimEnd();
    EXPECT_EQ(TextOf(*list), "bc");

    list->Object().SetActive(false); // what waits now is dropped by the next list
    list->AddList({StatMessage_Management::StatMessage_Value("lost")});
    list->Object().SetActive(true);
    list->AddList({StatMessage_Management::StatMessage_Value("d")});
    EXPECT_EQ(TextOf(*list), "d");
    Pass(1);
    EXPECT_EQ(TextOf(*list), "d");
}

TEST_F(MessagesTest, LinesFloatOverTheHead) {
    Game().EffectPoolManager = SceneObject::Create("Effects", &Game().Object())->AddComponent<GOPoolManager>();
    PackWriter writer;
    writer.Add("*", ObjectTemplate::PackType, "EffectEndEvent bare\n  Displaytext");
    Game().EffectPoolManager->_AssetBundles = {ContentPack::OpenBytes(writer.Bytes())};
    Game()._PlayData->_IsEffect = 1;
    me->topPos = SceneObject::Create("Top", &me->Object());
    const auto mover = Make<MsgMover>("MsgMover", " bare");
    const auto& floating = mover->worldMsg.List_CurUsed;
    mover->AddList({"a", "", "b"});
    Pass(0.45);
    EXPECT_EQ(floating.Count(), 0);
    Pass(0.15);
    ASSERT_EQ(floating.Count(), 1);
    const Ref<EffectEndEvent> first = floating[0];
    mover->AddList({"c"}); // ends the first at once, and the second never comes
    Pass(0.1);
    EXPECT_FALSE(first->Object().ActiveInHierarchy());
    EXPECT_EQ(floating.Count(), 0);
    Pass(0.45);
    EXPECT_EQ(floating.Count(), 1);
    Pass(1.2);
    EXPECT_EQ(floating.Count(), 0);
}
