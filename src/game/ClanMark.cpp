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

bool DrawKnown(const std::string& name, const Ref<Image>& symbol, const Ref<Image>& background) {
    const std::shared_ptr<Sprite>* picture = Game().dic_CustomMark.Find(name);
    if (!picture) return false;
    symbol->SetSprite(*picture);
    symbol->SetColor(Color::White);
    background->SetSpriteName("BIN_ICON");
    background->SetColor(Color::White);
    Fit(symbol, background, true);
    return true;
}

bool IsName(const std::string& name) {
    return !name.empty() && std::all_of(name.begin(), name.end(), [](unsigned char c) {
        return (c >= '0' && c <= '9') || (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z') || c == '_' || c == '-';
    });
}

Routine Download(std::string name) {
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
} // namespace ClanMark
