// How the surface of a body looks that has art of its own: the name of a shader and its properties. No body has such
// art yet: figures draw themselves (see FieldThing.h), and whoever changes a material tells them the same. So its
// values are kept for whoever brings such art, and until then only tests read them.
#pragma once

#include "engine/Math.h"

class Material {
public:
    static std::shared_ptr<Material> Create(std::string name, std::string shader = {});
    // The copy has the original's name and "(Clone)".
    static std::shared_ptr<Material> Copy(const Material& original);
    Material& operator=(const Material&) = delete;

    std::string Name, Shader;
    int RenderQueue = 2000; // an order of drawing that is only stored, since the field has its own order

    // Whether it has a property of that name, of any type. Setting a property adds it.
    bool Has(std::string_view property) const;
    float GetFloat(std::string_view property) const; // 0 if there is no such property
    void SetFloat(std::string_view property, float value);
    Color GetColor(std::string_view property) const; // white if there is no such property
    void SetColor(std::string_view property, const Color& value);
    void SetTexture(std::string_view property, std::string name); // only kept, since figures draw their own pictures

private:
    struct Property {
        std::string Name;
        float Number = 0;
        Color Tint;
        std::string Texture;
    };
    Material() = default;
    Material(const Material&);
    const Property* Find(std::string_view property) const;
    Property& Get(std::string_view property);

    std::vector<Property> properties;
};
