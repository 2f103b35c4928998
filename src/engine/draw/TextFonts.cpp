#include "engine/draw/TextFonts.h"

namespace {
// Returns those families of a list that are installed, and `last`, which stands for any font. A letter is shown in the
// first family that has it, so a text has the same width in every run on a device.
std::string InstalledFamilies(PangoFontMap* fonts, std::span<const char* const> wanted, const char* last) {
    PangoFontFamily** families = nullptr;
    int count = 0;
    pango_font_map_list_families(fonts, &families, &count);
    std::string chosen;
    for (const char* name : wanted)
        for (int i = 0; i < count; ++i)
            if (std::string_view(pango_font_family_get_name(families[i])) == name) chosen += std::string(name) + ",";
    g_free(families);
    return chosen + last;
}
} // namespace

TextFonts& TextFonts::Get() {
    static TextFonts* const fonts = made = new TextFonts; // never deleted
    return *fonts;
}
void TextFonts::LanguageChanged() {
    if (made) made->LoadFaces();
}

TextFonts::TextFonts() {
    // This kind of font map needs no display. Without hinting, widths grow evenly with the size of the screen.
    PangoFontMap* map = pango_cairo_font_map_new_for_font_type(CAIRO_FONT_TYPE_FT);
    if (!map) map = pango_cairo_font_map_new();
    pango_cairo_font_map_set_resolution(PANGO_CAIRO_FONT_MAP(map), 72);
    context = pango_font_map_create_context(map);
    cairo_font_options_t* options = cairo_font_options_create();
    cairo_font_options_set_antialias(options, CAIRO_ANTIALIAS_GRAY);
    cairo_font_options_set_hint_style(options, CAIRO_HINT_STYLE_NONE);
    cairo_font_options_set_hint_metrics(options, CAIRO_HINT_METRICS_OFF);
    pango_cairo_context_set_font_options(context, options);
    cairo_font_options_destroy(options);
    pango_context_set_round_glyph_positions(context, FALSE);
    pango_context_set_base_dir(context, PANGO_DIRECTION_LTR);
    Scratch = NewLayout();
    LoadFaces();
}

PangoLayout* TextFonts::NewLayout() const {
    PangoLayout* layout = pango_layout_new(context);
    pango_layout_set_wrap(layout, PANGO_WRAP_WORD_CHAR);
    return layout;
}

void TextFonts::LoadFaces() {
    const TextLanguage::Traits& language = TextLanguage::Used();
    pango_context_set_language(context, pango_language_from_string(language.Code));
    PangoFontMap* map = pango_context_get_font_map(context);
    Load(plain, InstalledFamilies(map, language.Plain, "sans-serif"));
    Load(heading, InstalledFamilies(map, language.Heading, "serif"));
}

void TextFonts::Load(Face& face, const std::string& family) {
    if (!face.Description) face.Description = pango_font_description_new();
    pango_font_description_set_family(face.Description, family.c_str());
    pango_font_description_set_absolute_size(face.Description, LaidOutSize * PANGO_SCALE);
    PangoFontMetrics* metrics = pango_context_get_metrics(context, face.Description, nullptr);
    float ascent = pango_font_metrics_get_ascent(metrics) / (LaidOutSize * PANGO_SCALE);
    float descent = pango_font_metrics_get_descent(metrics) / (LaidOutSize * PANGO_SCALE);
    pango_font_metrics_unref(metrics);
    // Fonts leave very different room above and below their letters. This keeps the height of a line within the usual
    // limits.
    face.Height = std::clamp(ascent + descent, 1.1f, 1.2f);
    face.Ascent = ascent + (face.Height - ascent - descent) / 2;
}
