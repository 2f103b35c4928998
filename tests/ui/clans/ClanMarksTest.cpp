// The clan's mark.
#include "ui/clans/ClanFixture.h"

#include <cstdlib>

#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/ui/ShowPart.h"
#include "net/DEFINE_URL.h"
#include "ui/clans/Control_MunpaMark.h"
#include "ui/clans/Control_MunpaMarkChange.h"
#include "ui/clans/MunpaManagementCon.h"

class ClanMarksTest : public ClanFixture {};

TEST_F(ClanMarksTest, MarksAreChosenInSteps) {
    UICon_Munpa& window = OpenAs(Rank::Master);
    window.ClickMainTab(UICon_Munpa::Management);
    Control_MunpaMarkChange& mark = *window.MunpaManageCon->control_MunpaMark;
    mark.Open();
    EXPECT_FALSE(IsShown(mark.Text_Confirm[1])) << "the button only leads on";
    mark.ClickInnerMark(3);
    mark.List_Colors[4]->ClickColor();
    mark.ClickConfirm();
    mark.ClickOutlineMark(2);
    mark.ClickConfirm();
    mark.List_Colors[1]->ClickColor(); // too late
    const auto sent = [&] {
        if (Sent().Count() != 1) return fmt::format("{} requests", Sent().Count());
        const auto& packet = reinterpret_cast<const CP_MUNPA_SYMBOL_CHANGE&>(Sent()[0][0]);
        return fmt::format("{} {} {} {}", int{packet._i32SymbolIndex}, int{packet._i32borderIndex},
                           int{packet._i32Color}, int{packet._i32borderColor});
    };
    Sent().Clear();
    EXPECT_TRUE(IsShown(mark.Text_Confirm[1]));
    mark.ClickConfirm();
    EXPECT_EQ(sent(), "3 2 5 1");

    mark.Open();
    mark.ClickReadyMarks();
    Control_MunpaMark& ready = *mark.control_ReadyMarks;
    ready.list_ListItem_Munpa_Mark[2]->ClickMark();
    Sent().Clear();
    ready.ClickConfirm();
    Decline();
    EXPECT_EQ(sent(), "0 requests");
    EXPECT_FALSE(IsShown(mark.control_ReadyMarks));
    mark.ClickReadyMarks();
    ready.list_ListItem_Munpa_Mark[2]->ClickMark();
    ready.ClickConfirm();
    Agree();
    EXPECT_EQ(sent(), "3 3 6 3");
}

TEST_F(ClanMarksTest, AnOwnPictureShowsAsSoonAsItIsTaken) {
    const char* picture = "scripts/drive/mark.png";
    DEFINE_URL::munpa_upload_url = DEFINE_URL::munpa_download_url = "http://marks";
    std::string uploaded;
    Http::StandIn = [&](const HttpCall& call) {
        if (call.IsPost) uploaded = call.Field("imgfile");
        return HttpAnswer{200, call.IsPost ? R"({"success": true})" : Files::Read(picture).value_or(""), ""};
    };
    UICon_Munpa& window = OpenAs(Rank::Master);
    window.ClickMainTab(UICon_Munpa::Management);
    window.MunpaManageCon->ClickChangeMark();
    Control_MunpaMarkChange& mark = *window.MunpaManageCon->control_MunpaMark;
    mark.CustomAvailableResult();
    mark.PictureChosen(picture);
    mark.ClickConfirm();
    Sent().Clear();
    mark.ClickConfirm();
    App::RunFrames(5);
    EXPECT_EQ(uploaded, Files::Read(picture));
    ASSERT_EQ(Sent().Count(), 1);
    EXPECT_EQ(reinterpret_cast<const SIOCPPacket&>(Sent()[0][0]).m_Header.wID[0], CP_Munpa_Info::ProtocolId);
    SP_Munpa_Info info;
    info.iMunpaMark._wMunpaCustum = "mark7";
    Arrives(info);
    App::RunFrames(5);
    EXPECT_EQ(window.MunpaManageCon->Img_MunpaMark->SpriteName(), "MunpaCustom_mark7");
}
