// Messages in passing: lines over the head, lists of changed stats, moving rows, and the small panels of the older
// screen.
#include "ui/items/ItemsFixture.h"

#include "engine/Assets.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/world/Animation.h"
#include "map/EffectEndEvent.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UISoundManager.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/messages/MsgMover.h"
#include "ui/hud/messages/MsgMover_Item.h"
#include "ui/hud/messages/StatMessage_Management.h"
#include "ui/older/PlayUIManager.h"
#include "world/field/GOPoolManager.h"

namespace {
class MessagesTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().gameOption->_iMessageTime = 0.5f;
    }
    static void Pass(double seconds) {
        for (int i = 0; i < static_cast<int>(seconds / 0.05 + 0.5); ++i) App::RunFrame(0.05);
    }
    template <typename T>
    Ref<T> Make(const char* name, const std::string& layout) {
        Templates::SetLayout(name, name + layout);
        return Templates::Make<T>(name, canvas);
    }
};

std::string Shown(const MessageRows& list) {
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
    EXPECT_EQ(Shown(*list), "a");
    Pass(0.6);
    EXPECT_EQ(Shown(*list), "ab");
    Pass(0.5);
    EXPECT_EQ(Shown(*list), "abc") << "a third row was made";
    EXPECT_EQ(used, "abc");
    list->List_CurUsed[0]->AnimEnd();
    EXPECT_EQ(Shown(*list), "bc");

    list->Object().SetActive(false); // what waits now is dropped by the next list
    list->AddList(List<std::string>{"lost"});
    list->Object().SetActive(true);
    list->AddList(List<std::string>{"d"});
    EXPECT_EQ(Shown(*list), "d");
    Pass(1);
    EXPECT_EQ(Shown(*list), "d");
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

TEST_F(MessagesTest, RowsPushEachOtherAlongAndLeaveTogether) {
    Templates::SetLayout("MsgMover_Item", "MsgMover_Item size=300,40 with=CanvasGroup\n  _Text\n");
    const auto mover = Make<MsgMover>(
        "MsgMover", " Item_Height=40 Item_Space=5\n  StartPosition at=0,500 size=10,10\n"
                    "  FirstPosition at=100,500 size=10,10\n  Template hidden\n  _Pool hidden\n  _CurUsed\n");
    EXPECT_FLOAT_EQ(MsgMover_Item::MoveDeleSet({.PlayTime = 0.25f}).Eased(), 0.5125f);
    mover->EffectList = {"a", "b", "c"};
    mover->StartIE_Report();
    for (int i = 0; i < 70; ++i) App::RunFrame(0.02);
    ASSERT_EQ(mover->Used.Count(), 3);
    const Vector2 slot = mover->FirstPosition->Object().Position().XY();
    const float places[]{slot.Y + 85, slot.Y + 40, slot.Y}; // the oldest is the farthest
    for (int i = 0; i < 3; ++i) {
        EXPECT_EQ(mover->Used[i]->GetState(), MsgMover_Item_State::FadeOutReady);
        EXPECT_NEAR(mover->Used[i]->Object().Position().Y, places[i], 0.1f) << i;
        EXPECT_EQ(mover->Used[i]->_Text->GetText(), std::string(1, static_cast<char>('a' + i)));
    }
    for (int i = 0; i < 120; ++i) App::RunFrame(0.02);
    EXPECT_TRUE(mover->Used.Empty());
    EXPECT_EQ(mover->Pool.Count(), 3);
}
