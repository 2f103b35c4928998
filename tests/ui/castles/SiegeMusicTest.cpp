// The music of a siege.
#include "ui/castles/SiegeMapFixture.h"

#include "map/MusicOfTests.h"
#include "protocol/enums/SiegeSchedule.h"

using SiegeMusicTest = SiegeMapFixture;

TEST_F(SiegeMusicTest, TheMusicOfAFightForAnObjectEndsWithIt) {
    HaveMusic();
    Game().audioSource->Loop = true;
    here->InnerMapInfo_[0].AudioClipName = "Castle";
    const auto heard = [] {
        Pass(4); // so that the old music fades out and the new one in
        return Game().audioSource->Clip ? Game().audioSource->Clip->Name : "";
    };
    const auto challenge = [] {
        SP_CASTLE_SINMUL_BROADCAST news;
        news._ui32Type = news.News.Of(ToInt(ObjectNews::Challenged)) | news.Object.Of(SecondObject + 1);
        Arrives(news);
    };
    const auto tellLife = [](uint32_t percent) { // of the second object
        SP_CASTLE_LIVE news;
        news._ui32SinmulHpPer = PackedLives({100, percent, 100, 100});
        Arrives(news);
    };
    challenge();
    tellLife(60);
    EXPECT_EQ(heard(), "bgm_53_original");
    tellLife(0);
    EXPECT_EQ(heard(), "Castle");

    tellLife(100); // it stands again
    challenge();
    tellLife(60);
    EXPECT_EQ(heard(), "bgm_53_original");
    Pass(30);
    EXPECT_EQ(heard(), "Castle") << "they have given up";
    DataHolder::Instance().AssetBundle_Audio = nullptr;
}
