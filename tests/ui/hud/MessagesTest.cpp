// Messages in passing: lines over the head, lists of changed stats, and the small panels of the older screen.
#include "ui/items/ItemsFixture.h"

#include "engine/Assets.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/world/Animation.h"
#include "map/EffectEndEvent.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UISoundManager.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/messages/MsgMover.h"
#include "ui/hud/messages/StatMessage_Management.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/SchedulePopups.h"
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

TEST_F(MessagesTest, PanelsOfTheOlderScreenOpenTheDialog) {
    const auto root = Game().PlayUIManager_ = SceneObject::Create("older")->AddComponent<PlayUIManager>();
    root->ConfirmManager_ = Templates::Make<ConfirmManager>("ConfirmManager", canvas);
    const auto push = Templates::Make<ForegroundPushManager>("ForegroundPushManager", canvas);
    push->SetPush("이벤트", "곧|시작", false);
    App::RunFrames(2);
    EXPECT_EQ(push->Text_Content->GetText(), "곧\n시작");
    EXPECT_FALSE(IsShown(push->Image_Push));
    ASSERT_TRUE(Tap(&push->Object()));
    EXPECT_EQ(root->ConfirmManager_->Text_Title->GetText() + root->ConfirmManager_->Text_Content->GetText(),
              "이벤트곧\n시작");
    root->ConfirmManager_->ClickConfirm();
    EXPECT_TRUE(push->anim->IsPlaying("ForegroundPushOff"));
    EXPECT_TRUE(IsShown(push));
    Pass(1.1);
    EXPECT_FALSE(IsShown(push));

    const auto both = root->ScheduleAndPushCon_ = Templates::Make<ScheduleAndPushCon>("ScheduleAndPushCon", canvas);
    both->ListItem_PushNotice->SetPush("a", "b");
    both->ListItem_Schedule->SetPush("c", "d");
    both->ListItem_Schedule->ClickClose();
    EXPECT_FALSE(both->anim->IsPlaying());
    both->ListItem_PushNotice->ClickClose();
    EXPECT_TRUE(both->anim->IsPlaying("ForegroundPushOff"));
    Game().PlayUIManager_ = nullptr;
}
