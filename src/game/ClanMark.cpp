#include "game/ClanMark.h"

#include "art/sprites/Sprites.h"
#include "engine/Assets.h"
#include "engine/Http.h"
#include "engine/draw/SpriteArt.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "net/DEFINE_URL.h"
#include "protocol/ClanMarks.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaMarkColorInfo.h"

namespace ClanMark {
Color ColorOf(int index) {
    const auto* row = TextDataHolder::GetTextData_MunpaMarkColorInfo().m_dicTextData_MunpaMarkColorInfo.Get(index);
    return row ? Color::Parse(row->strHexaColorcode).value_or(Color::White) : Color::White;
}

std::string SymbolPicture(int mark) {
    const std::string name = fmt::format("MunpaMark_In_{:03}", mark);
    if (const auto whole = WholeMark(mark); whole && !SpriteArt::Has(name))
        SpriteArt::Add(name, DrawClanMark(whole->_i32SymbolIndex, ColorOf(whole->_i32Color), whole->_i32borderIndex,
                                          ColorOf(whole->_i32borderColor)));
    return name;
}

void Fit(const Ref<Image>& symbol, const Ref<Image>& background, bool isOwnPicture) {
    constexpr float PartOfFrame = 0.86f; // the part of the frame that the picture fills
    // How much the picture is enlarged: while the sizes are unknown, and at the most.
    constexpr float WithoutSizes = 1.25f, Largest = 1.6f;
    float scale = 1;
    if (isOwnPicture) {
        const float inner = symbol->Object().Rectangle()->Width(), outer = background->Object().Rectangle()->Width();
        scale = inner > 0 && outer > 0 ? std::clamp(outer * PartOfFrame / inner, 1.f, Largest) : WithoutSizes;
    }
    symbol->Object().SetLocalScale({scale, scale, 1});
}

void DrawPreset(const stMunpaSymbolInfo& mark, const Ref<Image>& symbol, const Ref<Image>& background) {
    symbol->SetSpriteName(SymbolPicture(mark._i32SymbolIndex));
    symbol->SetColor(ColorOf(mark._i32Color));
    background->SetSpriteName(fmt::format("MunpaMark_Out_{:03}", int{mark._i32borderIndex}));
    background->SetColor(ColorOf(mark._i32borderColor));
    Fit(symbol, background, false);
}

// --- Pictures that clans have drawn themselves

// Draws the picture if it was downloaded before. False if it wasn't.
static bool DrawKnown(const std::string& name, const Ref<Image>& symbol, const Ref<Image>& background) {
    const std::shared_ptr<Sprite>* picture = Game().dic_CustomMark.Find(name);
    if (!picture) return false;
    symbol->SetSprite(*picture);
    symbol->SetColor(Color::White);
    background->SetSpriteName("BIN_ICON");
    background->SetColor(Color::White);
    Fit(symbol, background, true);
    return true;
}

// Whether a text is safe as the name of a clan's picture. Names come from other players' data and become a part of a
// web address.
static bool IsName(const std::string& name) {
    return !name.empty() && std::all_of(name.begin(), name.end(), [](unsigned char c) {
        return (c >= '0' && c <= '9') || (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z') || c == '_' || c == '-';
    });
}

// Keeps the picture in Game().dic_CustomMark; a failure is logged.
static Routine Download(std::string name) {
    constexpr size_t most = 1'000'000; // bytes; marks are small pictures
    // A list may show one clan several times; all of its rows wait for the same request.
    static std::map<std::string, std::weak_ptr<HttpRequest>> underWay;
    std::shared_ptr<HttpRequest> request = underWay[name].lock();
    if (!request)
        underWay[name] = request =
            Http::Send({.Address = fmt::format("{}/{}.png", DEFINE_URL::munpa_download_url, name), .MostBytes = most});
    co_await Done(request);
    if (Game().dic_CustomMark.Contains(name)) co_return;
    const std::string sprite = "MunpaCustom_" + name;
    if (request->HasFailed())
        Log::Error(request->Error());
    else if (!SpriteArt::Add(sprite, request->Body()))
        Log::Error("A clan mark is no picture: " + name);
    else
        Game().dic_CustomMark.Add(name, Image::NamedSprite(sprite));
}

// Pictures and colours begin with 1, so 0 was never chosen. Nobody can have chosen a mark in a colour that doesn't
// exist, either: the first one stands for it.
static stMunpaSymbolInfo Completed(stMunpaSymbolInfo mark) {
    const auto& colours = TextDataHolder::GetTextData_MunpaMarkColorInfo().m_dicTextData_MunpaMarkColorInfo;
    const bool hasColour = mark._i32Color == 0 || colours.Contains(mark._i32Color);
    for (auto part : {&stMunpaSymbolInfo::_i32SymbolIndex, &stMunpaSymbolInfo::_i32borderIndex,
                      &stMunpaSymbolInfo::_i32Color, &stMunpaSymbolInfo::_i32borderColor})
        if (mark.*part == 0 || !hasColour) mark.*part = 1;
    return mark;
}

// Which picture each image waits for. The row of a list may show another clan before the download ends.
static std::vector<std::pair<Ref<Image>, std::string>> awaited;
} // namespace ClanMark

void SocialRules::SetMunpaIcon(const stMunpaSymbolInfo& symbolInfo, const Ref<Image>& symbol,
                               const Ref<Image>& background, std::function<void()> pictureCame) {
    const std::string custom = symbolInfo._wMunpaCustum;
    std::erase_if(ClanMark::awaited, [&](const auto& each) { return !each.first || each.first == symbol; });
    if (ClanMark::DrawKnown(custom, symbol, background)) return;
    ClanMark::DrawPreset(ClanMark::Completed(symbolInfo), symbol, background);
    if (!ClanMark::IsName(custom)) return;
    ClanMark::awaited.emplace_back(symbol, custom);
    Game().Start(DownloadImage(symbolInfo, symbol, background, std::move(pictureCame)));
}
Routine SocialRules::DownloadImage(stMunpaSymbolInfo symbolInfo, Ref<Image> symbol, Ref<Image> background,
                                   std::function<void()> pictureCame) {
    const std::string custom = symbolInfo._wMunpaCustum;
    co_await Finished(Game().Start(ClanMark::Download(custom)));
    const bool isAwaited = std::erase(ClanMark::awaited, std::pair(symbol, custom)) > 0;
    if (!isAwaited || !symbol || !background || !ClanMark::DrawKnown(custom, symbol, background)) co_return;
    if (pictureCame) pictureCame();
}
