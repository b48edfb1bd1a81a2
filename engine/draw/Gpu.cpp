#include "engine/draw/Gpu.h"

#include <GLES3/gl3.h>

#include <unordered_map>

#include "engine/draw/Graphics.h"
#include "engine/draw/Material.h"
#include "engine/draw/Mesh.h"
#include "engine/draw/Shaders.h"
#include "engine/draw/UIBatch.h"
#include "engine/text/FontFace.h"

namespace engine {

// A picture that is drawn into: many samples for the scene, one for the interface and the result.
struct GpuTarget {
    int width = 0, height = 0;            // of the result
    int sceneWidth = 0, sceneHeight = 0;  // of the scene, by the render scale
    GLuint color = 0, frame = 0, depth = 0;
    GLuint sceneFrame = 0, sceneColor = 0, sceneDepth = 0;
    GLuint flatFrame = 0, flatColor = 0;  // one sample for each pixel of the scene, when it must be stretched
    bool pending = false;                 // the scene isn't in the result yet
};

// What the scene programs read besides the instance's own values. Equal ones draw together.
struct GpuValues {
    Vector4 schemeR, schemeG, schemeB, rim, rimMore, death, lerp, uv{1, 1, 0, 0};
    Color tint;
    Vector4 blink, bounce;
    Texture* texture = nullptr;
    uint64_t hash = 0;
    uint32_t version = 0, propertiesVersion = 0;
    const PropertySet* properties = nullptr;
};

namespace {

struct Program {
    GLuint id = 0;
    std::unordered_map<std::string, GLint> places;

    GLint At(const char* name) {
        auto [entry, isNew] = places.try_emplace(name, -1);
        if (isNew) entry->second = glGetUniformLocation(id, name);
        return entry->second;
    }
    void Set(const char* name, float v) { glUniform1f(At(name), v); }
    void Set(const char* name, int v) { glUniform1i(At(name), v); }
    void Set(const char* name, const Vector3& v) { glUniform3f(At(name), v.x, v.y, v.z); }
    void Set(const char* name, const Vector4& v) { glUniform4f(At(name), v.x, v.y, v.z, v.w); }
    void Set(const char* name, const Matrix4& m) { glUniformMatrix4fv(At(name), 1, GL_FALSE, m.m); }
};

struct Instance {
    float rows[12];
    float tint[4], blink[4], bounce[4];
};

constexpr int ShadowUnit = 1, LettersUnit = 8;
constexpr int ScenePrograms = 7;

struct State {
    bool on = false;
    Program scene[ScenePrograms], shadow, interface, copy;
    GLuint instances = 0, nothing = 0;
    GLuint shadowFrame = 0, shadowMap = 0;
    int shadowSize = 0;
    Matrix4 toShadow;
    bool hasShadows = false;
    GLuint letters = 0;
    int letterLayers = 0;
    std::vector<uint32_t> letterVersions;
    int samples = 4;
    Quality quality;
} gl;

Graphics::Counts counts;

GLuint Compile(GLenum kind, const std::string& text) {
    GLuint shader = glCreateShader(kind);
    const char* source = text.c_str();
    glShaderSource(shader, 1, &source, nullptr);
    glCompileShader(shader);
    GLint ok = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &ok);
    if (!ok) {
        char log[2048] = "";
        glGetShaderInfoLog(shader, sizeof log, nullptr, log);
        Log::Error(std::string("a shader doesn't compile: ") + log);
    }
    return shader;
}

void Build(Program& program, const std::string& defines, const char* vertex, const char* fragment) {
    program.places.clear();
    program.id = glCreateProgram();
    GLuint v = Compile(GL_VERTEX_SHADER, shaders::Common + defines + vertex);
    GLuint f = Compile(GL_FRAGMENT_SHADER, shaders::Common + defines + fragment);
    glAttachShader(program.id, v);
    glAttachShader(program.id, f);
    glLinkProgram(program.id);
    glDeleteShader(v);
    glDeleteShader(f);
    GLint ok = 0;
    glGetProgramiv(program.id, GL_LINK_STATUS, &ok);
    if (!ok) Log::Error("a shader program doesn't link");
}

GLuint Renderbuffer(GLenum format, int width, int height, int samples) {
    GLuint id = 0;
    glGenRenderbuffers(1, &id);
    glBindRenderbuffer(GL_RENDERBUFFER, id);
    if (samples > 0)
        glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, format, width, height);
    else
        glRenderbufferStorage(GL_RENDERBUFFER, format, width, height);
    return id;
}

void Hash(uint64_t& hash, const void* data, size_t size) {
    const uint8_t* bytes = static_cast<const uint8_t*>(data);
    for (size_t i = 0; i + 4 <= size; i += 4) {
        uint32_t word;
        std::memcpy(&word, bytes + i, 4);
        hash = (hash ^ word) * 0x100000001b3ull;
        hash ^= hash >> 29;
    }
}

Vector4 ToVector(const Color& c) { return {c.r, c.g, c.b, c.a}; }
Vector3 ToLinear(const Color& c) {
    return {std::pow(std::max(c.r, 0.f), 2.2f), std::pow(std::max(c.g, 0.f), 2.2f), std::pow(std::max(c.b, 0.f), 2.2f)};
}

GpuTarget screen;

std::unordered_map<int, GpuTarget>& Targets() {
    static std::unordered_map<int, GpuTarget> targets;
    return targets;
}

std::unordered_map<int, GpuValues>& KnownValues() {
    static std::unordered_map<int, GpuValues> values;
    return values;
}

void Free(GpuTarget& t) {
    const GLuint frames[] = {t.frame, t.sceneFrame, t.flatFrame}, buffers[] = {t.depth, t.sceneColor, t.sceneDepth},
                 textures[] = {t.color, t.flatColor};
    glDeleteFramebuffers(3, frames);
    glDeleteRenderbuffers(3, buffers);
    glDeleteTextures(2, textures);
    t = GpuTarget();
}

GLuint ColorTexture(int width, int height) {
    GLuint id = 0;
    glGenTextures(1, &id);
    glBindTexture(GL_TEXTURE_2D, id);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, width, height);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    return id;
}

void Make(GpuTarget& t, int width, int height, float scale, bool depth, int samples) {
    Free(t);
    t.width = width;
    t.height = height;
    t.sceneWidth = std::max(1, int(float(width) * scale));
    t.sceneHeight = std::max(1, int(float(height) * scale));
    t.color = ColorTexture(width, height);
    glGenFramebuffers(1, &t.frame);
    glBindFramebuffer(GL_FRAMEBUFFER, t.frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, t.color, 0);
    if (depth) {
        t.depth = Renderbuffer(GL_DEPTH24_STENCIL8, width, height, 0);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, t.depth);
    }
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT);
    glGenFramebuffers(1, &t.sceneFrame);
    glBindFramebuffer(GL_FRAMEBUFFER, t.sceneFrame);
    t.sceneColor = Renderbuffer(GL_RGBA8, t.sceneWidth, t.sceneHeight, samples);
    t.sceneDepth = Renderbuffer(GL_DEPTH24_STENCIL8, t.sceneWidth, t.sceneHeight, samples);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, t.sceneColor);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, t.sceneDepth);
    if (t.sceneWidth != width || t.sceneHeight != height) {
        t.flatColor = ColorTexture(t.sceneWidth, t.sceneHeight);
        glGenFramebuffers(1, &t.flatFrame);
        glBindFramebuffer(GL_FRAMEBUFFER, t.flatFrame);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, t.flatColor, 0);
    }
}

}  // namespace

bool Gpu::On() { return gl.on; }

bool Gpu::Start() {
    const char* const kinds[ScenePrograms] = {"#define LIT\n#define TEXTURED\n",
                                              "#define PICTURE\n",
                                              "#define PICTURE\n",
                                              "#define PICTURE\n",
                                              "#define GROUND\n",
                                              "#define WATER\n",
                                              "#define GHOST\n"};
    for (int i = 0; i < ScenePrograms; i++) Build(gl.scene[i], kinds[i], shaders::SceneVertex, shaders::SceneFragment);
    Build(gl.shadow, "", shaders::SceneVertex, shaders::ShadowFragment);
    Build(gl.interface, "", shaders::InterfaceVertex, shaders::InterfaceFragment);
    Build(gl.copy, "", shaders::CopyVertex, shaders::CopyFragment);
    glGenBuffers(1, &gl.instances);
    glGenVertexArrays(1, &gl.nothing);
    GLint samples = 0;
    glGetIntegerv(GL_MAX_SAMPLES, &samples);
    gl.samples = std::min(samples, 4);
    gl.on = true;
    return true;
}

void Gpu::Stop() {
    // The context takes everything with it. What lives on is uploaded again after the next start.
    Targets().clear();
    screen = GpuTarget();
    gl = State();
    for (Asset* asset : Asset::All()) {
        if (auto* texture = dynamic_cast<Texture*>(asset)) texture->gpu_ = texture->gpuVersion_ = 0;
        if (auto* mesh = dynamic_cast<Mesh*>(asset)) mesh->gpu_ = mesh->gpuVersion_ = 0;
    }
    for (CanvasDrawing* canvas : CanvasDrawing::All()) canvas->batch.gpu_ = canvas->batch.gpuVersion_ = 0;
}

void Gpu::BeginFrame(int width, int height, const Quality& quality) {
    counts = {};
    if (!gl.on) return;
    bool samplesChanged =
        (gl.quality.antiAliasing == AntiAliasing::None) != (quality.antiAliasing == AntiAliasing::None);
    if (screen.width != width || screen.height != height || gl.quality.renderScale != quality.renderScale ||
        samplesChanged)
        Make(screen, width, height, std::clamp(quality.renderScale, 0.25f, 2.f), true,
             quality.antiAliasing == AntiAliasing::None ? 0 : gl.samples);
    gl.quality = quality;
    KnownValues().clear();
}

void Gpu::ClearScreen() {
    if (!gl.on) return;
    glBindFramebuffer(GL_FRAMEBUFFER, screen.frame);
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
}

GpuTarget& Gpu::Use(RenderTexture* target) {
    if (!target) return screen;
    GpuTarget& t = Targets()[target->InstanceId()];
    if (t.width != target->Width() || t.height != target->Height())
        Make(t, target->Width(), target->Height(), 1, target->DepthKind() != RenderTexture::Depth::None, gl.samples);
    target->created_ = true;
    target->gpu_ = t.color;
    return t;
}

uint32_t Gpu::Use(Texture& texture) {
    if (auto* target = dynamic_cast<RenderTexture*>(&texture)) {
        GpuTarget& t = Use(target);
        Resolve(t);
        return t.color;
    }
    if (texture.gpu_ && texture.gpuVersion_ == texture.version_) {
        glBindTexture(GL_TEXTURE_2D, texture.gpu_);
        return texture.gpu_;
    }
    if (!texture.gpu_) glGenTextures(1, &texture.gpu_);
    glBindTexture(GL_TEXTURE_2D, texture.gpu_);
    Bitmap reduced;
    const Bitmap* image = &texture.image_;
    if (gl.quality.textureLimit > 0 && image->width > 256 && image->height > 256) {
        reduced = image->Scaled(image->width >> gl.quality.textureLimit, image->height >> gl.quality.textureLimit);
        image = &reduced;
    }
    static const uint8_t white[4] = {255, 255, 255, 255};
    bool empty = image->pixels.empty();
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, empty ? 1 : image->width, empty ? 1 : image->height, 0, GL_RGBA,
                 GL_UNSIGNED_BYTE, empty ? white : image->pixels.data());
    bool smooth = texture.filter == TextureFilter::Smooth;
    if (smooth) glGenerateMipmap(GL_TEXTURE_2D);
    GLint wrap = texture.repeat ? GL_REPEAT : GL_CLAMP_TO_EDGE,
          near = texture.filter == TextureFilter::Nearest ? GL_NEAREST : GL_LINEAR;
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, smooth ? GL_LINEAR_MIPMAP_LINEAR : near);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, near);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
    texture.gpuVersion_ = texture.version_;
    return texture.gpu_;
}

void Gpu::UseLetters() {
    GlyphAtlas& atlas = GlyphAtlas::Get();
    glActiveTexture(GL_TEXTURE0 + LettersUnit);
    int layers = std::max(atlas.Layers(), 1);
    if (layers > gl.letterLayers) {  // an array texture can't grow: make a larger one and fill it anew
        glDeleteTextures(1, &gl.letters);
        glGenTextures(1, &gl.letters);
        glBindTexture(GL_TEXTURE_2D_ARRAY, gl.letters);
        gl.letterLayers = layers == 1 ? 1 : layers + 2;
        glTexStorage3D(GL_TEXTURE_2D_ARRAY, 1, GL_R8, GlyphAtlas::Size, GlyphAtlas::Size, gl.letterLayers);
        glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
        glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
        gl.letterVersions.assign(size_t(gl.letterLayers), 0);
    }
    glBindTexture(GL_TEXTURE_2D_ARRAY, gl.letters);
    for (int i = 0; i < atlas.Layers(); i++) {
        if (gl.letterVersions[size_t(i)] == atlas.Version(i)) continue;
        glTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, 0, 0, i, GlyphAtlas::Size, GlyphAtlas::Size, 1, GL_RED,
                        GL_UNSIGNED_BYTE, atlas.Layer(i));
        gl.letterVersions[size_t(i)] = atlas.Version(i);
    }
}

void Gpu::Use(Mesh& mesh) {
    if (mesh.gpu_ && mesh.gpuVersion_ == mesh.version_) return glBindVertexArray(mesh.gpu_);
    if (!mesh.gpu_) {
        glGenVertexArrays(1, &mesh.gpu_);
        glGenBuffers(1, &mesh.vertexBuffer_);
        glGenBuffers(1, &mesh.indexBuffer_);
    }
    glBindVertexArray(mesh.gpu_);
    glBindBuffer(GL_ARRAY_BUFFER, mesh.vertexBuffer_);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(mesh.vertices.size() * sizeof(Vertex)), mesh.vertices.data(),
                 GL_STATIC_DRAW);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, mesh.indexBuffer_);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(mesh.indices.size() * 4), mesh.indices.data(), GL_STATIC_DRAW);
    auto attribute = [](GLuint index, int size, GLenum type, size_t offset) {
        glEnableVertexAttribArray(index);
        glVertexAttribPointer(index, size, type, type == GL_UNSIGNED_BYTE, sizeof(Vertex),
                              reinterpret_cast<void*>(offset));
    };
    attribute(0, 3, GL_FLOAT, offsetof(Vertex, position));
    attribute(1, 3, GL_FLOAT, offsetof(Vertex, normal));
    attribute(2, 2, GL_FLOAT, offsetof(Vertex, uv));
    attribute(3, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, color));
    attribute(4, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, mask));
    mesh.gpuVersion_ = mesh.version_;
}

const GpuValues& Gpu::ValuesOf(const Material& material, const PropertySet* properties) {
    // Asked for once a frame and material, unless the renderer has values of its own.
    static GpuValues own;
    GpuValues& v = properties && !properties->IsEmpty() ? own : KnownValues()[material.InstanceId()];
    if (&v != &own && v.version) return v;
    v = GpuValues();
    v.version = 1;
    static const struct {
        int color = PropertyId("_Color"), baseColor = PropertyId("_BaseColor"),
            materialColor = PropertyId("_Material_Color"), tint = PropertyId("_TintColor"),
            blink = PropertyId("_BlinkColor"), blinkIntensity = PropertyId("_BlinkIntensity"),
            bounce = PropertyId("_BounceDirection"), scheme = PropertyId("_SwitchColorScheme"),
            enable = PropertyId("_Enable_ColorScheme"), r = PropertyId("_R_Color"), g = PropertyId("_G_Color"),
            b = PropertyId("_B_Color"), rI = PropertyId("_R_Color_Intensity"), gI = PropertyId("_G_Color_Intensity"),
            bI = PropertyId("_B_Color_Intensity"), rim = PropertyId("_RimColor"), rimPower = PropertyId("_RimPower"),
            rimMultiplier = PropertyId("_RimMultiplier"), direction = PropertyId("_RelativeToDirection"),
            death = PropertyId("_Death_Mask"), fade = PropertyId("_Death_OpacityMask"),
            start = PropertyId("_LerpStart"), end = PropertyId("_LerpEnd"), frame = PropertyId("_CurrentFrame"),
            columns = PropertyId("_SheetWidth"), rows = PropertyId("_SheetHeight"), map = PropertyId("_BaseMap"),
            mainTex = PropertyId("_MainTex"), shield = PropertyId("shield_visibility"),
            shownFrame = PropertyId("_displayFrame"), frames = PropertyId("_FrameCount"),
            displacement = PropertyId("Displacement");
    } id;
    auto get = [&](int name, Vector4 fallback = {}) {
        if (properties)
            if (const Vector4* value = properties->Find(name)) return *value;
        const Vector4* value = material.Find(name);
        return value ? *value : fallback;
    };
    auto has = [&](int name) { return (properties && properties->Find(name)) || material.Find(name); };
    const Shader& shader = *material.shader;
    Vector4 color{1, 1, 1, 1};
    for (int name : {id.baseColor, id.color, id.materialColor, id.tint})
        if (has(name) && shader.Declares(PropertyName(name))) {
            Vector4 other = get(name);  // whichever name was written, it tints
            color = {color.x * other.x, color.y * other.y, color.z * other.z, color.w * other.w};
        }
    if (has(id.shield)) color.w *= get(id.shield).x;
    v.tint = {color.x, color.y, color.z, color.w};
    v.blink = get(id.blink);
    v.blink.w = Clamp01(get(id.blinkIntensity).x);
    v.bounce = get(id.bounce);
    // Baked movement stands in as growth: "_displayFrame" of "_FrameCount" frames.
    float frames = get(id.frames).x;
    v.bounce.z = frames > 0 ? 1 - Clamp01(get(id.shownFrame).x / frames) : 0;
    v.bounce.w = get(id.displacement).x * 0.06f;
    if (get(id.scheme).x > 0.5f || get(id.enable).x > 0.5f) {
        v.schemeR = get(id.r);
        v.schemeG = get(id.g);
        v.schemeB = get(id.b);
        v.schemeR.w = Clamp01(get(id.rI, {1, 0, 0, 0}).x);
        v.schemeG.w = Clamp01(get(id.gI, {1, 0, 0, 0}).x);
        v.schemeB.w = Clamp01(get(id.bI, {1, 0, 0, 0}).x);
    }
    Vector4 direction = get(id.direction);
    v.rim = get(id.rim);
    v.rim.w = get(id.rimPower, {3, 0, 0, 0}).x;
    v.rimMore = {has(id.rim) ? get(id.rimMultiplier, {1, 0, 0, 0}).x : 0, direction.x, direction.y, direction.z};
    bool dying = false, selected = false;
    for (const std::string& keyword : material.keywords_) {
        dying |= keyword.starts_with("_DEATHEFFECT");
        selected |= keyword == "_ENABLEGLOWINGSELECTION_ON" || keyword == "_BORDERMASK_ON";
    }
    v.death = {get(id.death).x, get(id.fade).x, dying ? 1.f : 0.f, selected ? 1.f : 0.f};
    v.lerp = {get(id.start, {1, 0, 0, 0}).x, get(id.end).x, 0, 0};

    const PropertySet::Slot* slot = properties ? properties->FindSlot(id.mainTex) : nullptr;
    if (!slot && properties) slot = properties->FindSlot(id.map);
    if (!slot) slot = material.FindSlot(id.map);
    if (!slot || !slot->texture)
        if (const PropertySet::Slot* other = material.FindSlot(id.mainTex); other && (!slot || other->texture))
            slot = other;
    if (slot) {
        v.texture = slot->texture;
        v.uv = {slot->scale.x, slot->scale.y, slot->offset.x, slot->offset.y};
    }
    float columns = get(id.columns).x, rows = get(id.rows).x;
    if (columns >= 1 && rows >= 1) {  // a sheet of frames, read row by row from the top
        float frame = std::floor(get(id.frame).x), row = std::floor(frame / columns);
        v.uv = {1 / columns, 1 / rows, std::fmod(frame, columns) / columns, 1 - (row + 1) / rows};
    }
    v.hash = 0xcbf29ce484222325ull;
    Hash(v.hash, &v.schemeR, sizeof(Vector4) * 8);
    Hash(v.hash, &v.texture, sizeof v.texture);
    return v;
}

void Gpu::DrawItems(const DrawView& view, const std::vector<DrawItem>& items, bool shadow) {
    if (items.empty()) return;
    struct Entry {
        uint64_t state;
        const DrawItem* item;
        GpuValues values;
    };
    // Values of the last material stay at hand: neighbours usually share it.
    struct Row {
        int queue;
        uint64_t state, shape;
        const DrawItem* item;
        uint32_t values;
    };
    std::vector<GpuValues> values;
    std::vector<Row> rows;
    rows.reserve(items.size());
    const Material* last = nullptr;
    for (const DrawItem& item : items) {
        if (!item.mesh || item.mesh->indices.empty() || !item.material || !item.material->shader) continue;
        bool own = item.properties && !item.properties->IsEmpty();
        if (item.material != last || own || item.texture) values.push_back(ValuesOf(*item.material, item.properties));
        last = own || item.texture ? nullptr : item.material;
        if (item.texture) {
            GpuValues& v = values.back();
            v.texture = item.texture;
            v.uv = {item.uv.width, item.uv.height, item.uv.x, item.uv.y};
            Hash(v.hash, &v.texture, sizeof v.texture);
            Hash(v.hash, &v.uv, sizeof v.uv);
        }
        const float* m = item.world.m;
        bool mirrored = Dot(Cross({m[0], m[1], m[2]}, {m[4], m[5], m[6]}), {m[8], m[9], m[10]}) < 0;
        Row row{0, 0, 0, &item, uint32_t(values.size() - 1)};
        row.shape = (uint64_t(uint32_t(item.mesh->InstanceId())) << 32) | uint64_t(uint32_t(item.part + 1) << 1) |
                    (mirrored ? 1 : 0);
        if (!shadow) {
            const Shader& shader = *item.material->shader;
            row.queue = item.material->renderQueue >= 0 ? item.material->renderQueue : shader.queue;
            row.state = values.back().hash * 64 + uint64_t(std::min(shader.program, ScenePrograms - 1)) * 2 +
                        (item.receivesShadow ? 1 : 0);
        }
        rows.push_back(row);
    }
    bool ordered =
        !shadow && !rows.empty() && rows[0].item->material->shader->queue >= 3000;  // the caller sorted by distance
    if (!ordered)
        std::sort(rows.begin(), rows.end(), [](const Row& a, const Row& b) {
            if (a.queue != b.queue) return a.queue < b.queue;
            if (a.state != b.state) return a.state < b.state;
            return a.shape < b.shape;
        });

    std::vector<Instance> instances(rows.size());
    for (size_t i = 0; i < rows.size(); i++) {
        Instance& to = instances[i];
        const DrawItem& item = *rows[i].item;
        const GpuValues& v = values[rows[i].values];
        for (int r = 0; r < 3; r++)
            for (int c = 0; c < 4; c++) to.rows[r * 4 + c] = item.world.m[c * 4 + r];
        const Color tint = item.tint * v.tint;
        const float all[12] = {tint.r,    tint.g,    tint.b,     tint.a,     v.blink.x,  v.blink.y,
                               v.blink.z, v.blink.w, v.bounce.x, v.bounce.y, v.bounce.z, v.bounce.w};
        std::memcpy(to.tint, all, sizeof all);
    }
    glBindBuffer(GL_ARRAY_BUFFER, gl.instances);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(instances.size() * sizeof(Instance)), instances.data(), GL_STREAM_DRAW);

    Program* program = nullptr;
    uint64_t state = ~0ull;
    for (size_t i = 0; i < rows.size();) {
        size_t end = i + 1;
        while (end < rows.size() && rows[end].state == rows[i].state && rows[end].shape == rows[i].shape &&
               rows[end].queue == rows[i].queue)
            end++;
        const DrawItem& item = *rows[i].item;
        const Shader& shader = *item.material->shader;
        Program& needed = shadow ? gl.shadow : gl.scene[std::min(shader.program, ScenePrograms - 1)];
        if (program != &needed) {
            program = &needed;
            state = ~0ull;
            glUseProgram(program->id);
            program->Set("uViewProjection", shadow ? gl.toShadow : view.projection * view.view);
            program->Set("uShadow", gl.toShadow);
            program->Set("uTime", view.time);
            program->Set("uUv", Vector4{1, 1, 0, 0});
            if (!shadow) {
                program->Set("uTexture", 0);
                program->Set("uShadowMap", ShadowUnit);
                program->Set("uEye", view.position);
                program->Set("uSunDirection", view.sunDirection.Normalized());
                program->Set("uSun", ToLinear(view.sun) * view.sun.a);
                program->Set("uSky", ToLinear(view.sky) * view.sky.a);
                program->Set("uEarth", ToLinear(view.ground) * view.ground.a);
                program->Set("uFog", ToVector(view.fog));
                program->Set("uRange", Vector4{view.fogStart, view.fogEnd, gl.hasShadows ? view.shadowStrength : 0,
                                               1 / float(std::max(gl.shadowSize, 1))});
            }
        }
        if (!shadow && state != rows[i].state) {
            state = rows[i].state;
            const GpuValues& v = values[rows[i].values];
            program->Set("uSchemeR", v.schemeR);
            program->Set("uSchemeG", v.schemeG);
            program->Set("uSchemeB", v.schemeB);
            program->Set("uRim", v.rim);
            program->Set("uRimMore", v.rimMore);
            program->Set("uDeath", v.death);
            program->Set("uLerp", Vector4{v.lerp.x, v.lerp.y, 0, item.receivesShadow ? 0.f : 1.f});
            program->Set("uUv", v.uv);
            glActiveTexture(GL_TEXTURE0);
            glBindTexture(GL_TEXTURE_2D, Use(v.texture ? *v.texture : *Texture::White()));
            glDepthMask(shader.writesDepth);
            if (shader.blend == Blend::Opaque)
                glDisable(GL_BLEND);
            else
                glEnable(GL_BLEND);
            glBlendFuncSeparate(GL_SRC_ALPHA, shader.blend == Blend::Additive ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA, GL_ONE,
                                GL_ONE_MINUS_SRC_ALPHA);
        }
        if (shader.twoSided && !shadow)
            glDisable(GL_CULL_FACE);
        else
            glEnable(GL_CULL_FACE);
        glFrontFace(rows[i].shape & 1 ? GL_CCW : GL_CW);
        Use(*item.mesh);
        glBindBuffer(GL_ARRAY_BUFFER, gl.instances);
        for (GLuint a = 0; a < 6; a++) {
            glEnableVertexAttribArray(5 + a);
            glVertexAttribPointer(5 + a, 4, GL_FLOAT, GL_FALSE, sizeof(Instance),
                                  reinterpret_cast<void*>(i * sizeof(Instance) + a * 16));
            glVertexAttribDivisor(5 + a, 1);
        }
        uint32_t first = 0, count = uint32_t(item.mesh->indices.size());
        if (item.part >= 0 && size_t(item.part) < item.mesh->parts.size())
            first = item.mesh->parts[size_t(item.part)].first, count = item.mesh->parts[size_t(item.part)].count;
        count =
            std::min(count, uint32_t(item.mesh->indices.size()) - std::min(first, uint32_t(item.mesh->indices.size())));
        glDrawElementsInstanced(GL_TRIANGLES, GLsizei(count), GL_UNSIGNED_INT,
                                reinterpret_cast<void*>(size_t(first) * 4), GLsizei(end - i));
        counts.drawCalls++;
        if (!shadow) {
            counts.instances += int(end - i);
            counts.triangles += int(count / 3 * (end - i));
        }
        i = end;
    }
    glBindVertexArray(0);
    glDepthMask(GL_TRUE);
    glDisable(GL_BLEND);
}

// The shadow map covers what the camera sees of the ground, and no more.
void Gpu::DrawShadows(const DrawView& view, const std::vector<DrawItem>& casters) {
    gl.hasShadows = false;
    int size = gl.quality.shadowMapSize;
    if (size <= 0 || !view.shadows || casters.empty()) return;
    if (gl.shadowSize != size) {
        glDeleteTextures(1, &gl.shadowMap);
        glDeleteFramebuffers(1, &gl.shadowFrame);
        glGenTextures(1, &gl.shadowMap);
        glBindTexture(GL_TEXTURE_2D, gl.shadowMap);
        glTexStorage2D(GL_TEXTURE_2D, 1, GL_DEPTH_COMPONENT24, size, size);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_FUNC, GL_LEQUAL);
        glGenFramebuffers(1, &gl.shadowFrame);
        glBindFramebuffer(GL_FRAMEBUFFER, gl.shadowFrame);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, gl.shadowMap, 0);
        gl.shadowSize = size;
    }
    Vector3 sun = view.sunDirection.Normalized();
    Matrix4 toLight =
        Matrix4::Placement(Vector3::Zero,
                           Quaternion::Look(sun, std::fabs(sun.y) > 0.99f ? Vector3::Forward : Vector3::Up))
            .Inverse();
    Matrix4 toWorld = (view.projection * view.view).Inverse();
    Vector3 low{1e9f, 1e9f, 1e9f}, high = -low;
    for (int i = 0; i < 4; i++) {
        float x = i & 1 ? 1 : -1, y = i & 2 ? 1 : -1;
        Vector3 near = toWorld.Point({x, y, -1}), far = toWorld.Point({x, y, 1});
        Vector3 along = (far - near).Normalized();
        float reach = std::min(Distance(near, far), view.shadowDistance), start = 0;
        if (along.y < -0.01f) {  // looking down: from the height of roofs to the ground
            start = std::clamp((near.y - 6) / -along.y, 0.f, reach);
            reach = std::clamp((near.y + 0.5f) / -along.y, start, reach);
        }
        for (float distance : {start, reach}) {
            Vector3 p = toLight.Point(near + along * distance);
            low = Min(low, p), high = Max(high, p);
        }
    }
    // Whole texels, so that edges don't crawl while the camera moves.
    float side = std::ceil(std::max(high.x - low.x, high.y - low.y) / 2) * 2 + 2, texel = side / float(size);
    Vector3 center = (low + high) / 2;
    center.x = std::floor(center.x / texel) * texel;
    center.y = std::floor(center.y / texel) * texel;
    gl.toShadow = Matrix4::Orthographic(center.x - side / 2, center.x + side / 2, center.y - side / 2,
                                        center.y + side / 2, low.z - 40, high.z + 5) *
                  toLight;

    glBindFramebuffer(GL_FRAMEBUFFER, gl.shadowFrame);
    glViewport(0, 0, size, size);
    glDepthMask(GL_TRUE);
    glClear(GL_DEPTH_BUFFER_BIT);
    glEnable(GL_DEPTH_TEST);
    glEnable(GL_POLYGON_OFFSET_FILL);
    glPolygonOffset(1.5f, 2);
    DrawItems(view, casters, true);
    glDisable(GL_POLYGON_OFFSET_FILL);
    gl.hasShadows = true;
}

void Gpu::Draw(const DrawView& view, std::vector<DrawItem>& solid, std::vector<DrawItem>& clear,
               const std::vector<DrawItem>& casters) {
    if (!gl.on) return;
    DrawShadows(view, casters);
    GpuTarget& target = Use(view.target);
    glBindFramebuffer(GL_FRAMEBUFFER, target.sceneFrame);
    float sx = float(target.sceneWidth) / float(target.width), sy = float(target.sceneHeight) / float(target.height);
    GLint x = GLint(view.viewport.x * sx), y = GLint(view.viewport.y * sy);
    GLsizei w = GLsizei(view.viewport.width * sx), h = GLsizei(view.viewport.height * sy);
    glViewport(x, y, w, h);
    glScissor(x, y, w, h);
    glEnable(GL_SCISSOR_TEST);
    glDepthMask(GL_TRUE);
    glStencilMask(0xFF);
    glClearColor(view.clear.r, view.clear.g, view.clear.b, view.clear.a);
    glClear((view.clearsColor ? GL_COLOR_BUFFER_BIT : 0u) |
            (view.clearsDepth ? GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT : 0u));
    glDisable(GL_SCISSOR_TEST);
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    glActiveTexture(GL_TEXTURE0 + ShadowUnit);
    glBindTexture(GL_TEXTURE_2D, gl.shadowMap);
    DrawItems(view, solid, false);
    DrawItems(view, clear, false);
    target.pending = true;
}

void Gpu::Resolve(GpuTarget& t) {
    if (!t.pending) return;
    t.pending = false;
    GLint before = 0;
    glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &before);
    bool screenTarget = &t == &screen, stretched = t.flatFrame != 0;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, t.sceneFrame);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, stretched ? t.flatFrame : t.frame);
    glBlitFramebuffer(0, 0, t.sceneWidth, t.sceneHeight, 0, 0, t.sceneWidth, t.sceneHeight, GL_COLOR_BUFFER_BIT,
                      GL_NEAREST);
    if (stretched) {
        glBindFramebuffer(GL_READ_FRAMEBUFFER, t.flatFrame);
        glBindFramebuffer(GL_DRAW_FRAMEBUFFER, t.frame);
        glBlitFramebuffer(0, 0, t.sceneWidth, t.sceneHeight, 0, 0, t.width, t.height, GL_COLOR_BUFFER_BIT, GL_LINEAR);
    }
    if (screenTarget && gl.quality.vignette) {  // darkens the finished scene in place
        glBindFramebuffer(GL_FRAMEBUFFER, t.frame);
        glViewport(0, 0, t.width, t.height);
        glDisable(GL_DEPTH_TEST);
        glDisable(GL_CULL_FACE);
        glEnable(GL_BLEND);
        glBlendFunc(GL_ZERO, GL_SRC_COLOR);
        glUseProgram(gl.copy.id);
        gl.copy.Set("uTexture0", 0);
        gl.copy.Set("uVignette", 0.45f);
        glActiveTexture(GL_TEXTURE0);
        glBindTexture(GL_TEXTURE_2D, Use(*Texture::White()));
        glBindVertexArray(gl.nothing);
        glDrawArrays(GL_TRIANGLES, 0, 3);
    }
    glBindFramebuffer(GL_FRAMEBUFFER, GLuint(before));
}

void Gpu::Draw(UIBatch& batch, const Matrix4& toClip, RenderTexture* renderTexture, bool inScene) {
    if (!gl.on || batch.indices_.empty()) return;
    GpuTarget& target = Use(renderTexture);
    if (!inScene) Resolve(target);
    // Pictures are made ready first: a texture that a camera draws into changes the target.
    for (UIBatch::Step& step : batch.steps_)
        for (size_t i = 0; i < step.textures.size(); i++)
            if (step.textures[i]) Use(*step.textures[i]);
    UseLetters();
    int width = inScene ? target.sceneWidth : target.width, height = inScene ? target.sceneHeight : target.height;
    glBindFramebuffer(GL_FRAMEBUFFER, inScene ? target.sceneFrame : target.frame);
    glViewport(0, 0, width, height);
    glDisable(GL_CULL_FACE);
    glEnable(GL_BLEND);
    glBlendFuncSeparate(GL_SRC_ALPHA, GL_ONE_MINUS_SRC_ALPHA, GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDepthMask(GL_FALSE);
    if (inScene)
        glEnable(GL_DEPTH_TEST);
    else
        glDisable(GL_DEPTH_TEST);

    if (!batch.gpu_) {
        glGenVertexArrays(1, &batch.gpu_);
        glGenBuffers(1, &batch.vertexBuffer_);
        glGenBuffers(1, &batch.indexBuffer_);
    }
    glBindVertexArray(batch.gpu_);
    if (batch.gpuVersion_ != batch.version_) {
        using V = UIBatch::Vertex;
        glBindBuffer(GL_ARRAY_BUFFER, batch.vertexBuffer_);
        glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(batch.vertices_.size() * sizeof(V)), batch.vertices_.data(),
                     GL_DYNAMIC_DRAW);
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, batch.indexBuffer_);
        glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(batch.indices_.size() * 4), batch.indices_.data(),
                     GL_DYNAMIC_DRAW);
        auto attribute = [](GLuint index, int size, GLenum type, size_t offset) {
            glEnableVertexAttribArray(index);
            glVertexAttribPointer(index, size, type, type == GL_UNSIGNED_BYTE, sizeof(V),
                                  reinterpret_cast<void*>(offset));
        };
        attribute(0, 3, GL_FLOAT, offsetof(V, position));
        attribute(1, 2, GL_FLOAT, offsetof(V, uv));
        attribute(2, 4, GL_FLOAT, offsetof(V, local));
        attribute(3, 4, GL_FLOAT, offsetof(V, radius));
        attribute(4, 4, GL_UNSIGNED_BYTE, offsetof(V, color));
        attribute(5, 4, GL_UNSIGNED_BYTE, offsetof(V, second));
        batch.gpuVersion_ = batch.version_;
    }
    Program& program = gl.interface;
    glUseProgram(program.id);
    program.Set("uToClip", toClip);
    program.Set("uLetters", LettersUnit);
    for (int i = 0; i < int(UIBatch::Slots); i++) program.Set(("uTexture" + std::to_string(i)).c_str(), i);
    bool masked = false;
    for (const UIBatch::Step& step : batch.steps_) {
        if (step.count == 0) continue;
        if (step.scissor.width >= 0) {
            Vector3 low = toClip.Point({step.scissor.x, step.scissor.y, 0});
            Vector3 high = toClip.Point({step.scissor.x + step.scissor.width, step.scissor.y + step.scissor.height, 0});
            auto pixel = [](float clip, int size) {
                return std::clamp((clip + 1) / 2 * float(size), 0.f, float(size));
            };
            int x0 = int(std::round(pixel(std::min(low.x, high.x), width))),
                x1 = int(std::round(pixel(std::max(low.x, high.x), width)));
            int y0 = int(std::round(pixel(std::min(low.y, high.y), height))),
                y1 = int(std::round(pixel(std::max(low.y, high.y), height)));
            if (x1 <= x0 || y1 <= y0) {
                if (step.stencil == UIBatch::Stencil::Keep) continue;
            }
            glEnable(GL_SCISSOR_TEST);
            glScissor(x0, y0, x1 - x0, y1 - y0);
        } else {
            glDisable(GL_SCISSOR_TEST);
        }
        bool writes = step.stencil != UIBatch::Stencil::Keep;
        if (writes || step.masks > 0) {
            if (!masked) {
                glStencilMask(0xFF);
                glClear(GL_STENCIL_BUFFER_BIT);
                glEnable(GL_STENCIL_TEST);
                masked = true;
            }
            glStencilFunc(step.stencil == UIBatch::Stencil::Restore ? GL_LESS : GL_EQUAL, step.masks, 0xFF);
            GLenum operation = step.stencil == UIBatch::Stencil::Add       ? GL_INCR
                               : step.stencil == UIBatch::Stencil::Cut     ? GL_DECR
                               : step.stencil == UIBatch::Stencil::Restore ? GL_REPLACE
                                                                           : GL_KEEP;
            glStencilOp(GL_KEEP, GL_KEEP, operation);
        } else if (masked) {
            glStencilFunc(GL_ALWAYS, 0, 0xFF);
            glStencilOp(GL_KEEP, GL_KEEP, GL_KEEP);
        }
        glColorMask(!writes, !writes, !writes, !writes);
        program.Set("uCut", writes ? 0.5f : 0.f);
        for (size_t i = 0; i < step.textures.size(); i++) {
            glActiveTexture(GLenum(GL_TEXTURE0 + i));
            Texture* texture = step.textures[i];
            glBindTexture(GL_TEXTURE_2D, texture ? Use(*texture) : Use(*Texture::White()));
        }
        glDrawElements(GL_TRIANGLES, GLsizei(step.count), GL_UNSIGNED_INT,
                       reinterpret_cast<void*>(size_t(step.first) * 4));
        counts.drawCalls++;
    }
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    glDisable(GL_STENCIL_TEST);
    glDisable(GL_SCISSOR_TEST);
    glDisable(GL_BLEND);
    glDepthMask(GL_TRUE);
    glBindVertexArray(0);
}

void Gpu::ShowScreen() {
    if (!gl.on) return;
    Resolve(screen);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, screen.frame);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glBlitFramebuffer(0, 0, screen.width, screen.height, 0, 0, screen.width, screen.height, GL_COLOR_BUFFER_BIT,
                      GL_NEAREST);
}

std::vector<uint8_t> Gpu::ReadScreen() {
    if (!gl.on || !screen.frame) return {};
    Resolve(screen);
    std::vector<uint8_t> pixels(size_t(screen.width) * size_t(screen.height) * 4);
    glBindFramebuffer(GL_FRAMEBUFFER, screen.frame);
    glReadPixels(0, 0, screen.width, screen.height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    for (size_t i = 3; i < pixels.size(); i += 4) pixels[i] = 255;
    return pixels;
}

std::vector<uint8_t> Gpu::Read(const RenderTexture& texture) {
    auto found = Targets().find(texture.InstanceId());
    if (!gl.on || found == Targets().end()) return {};
    GpuTarget& t = found->second;
    Resolve(t);
    std::vector<uint8_t> pixels(size_t(t.width) * size_t(t.height) * 4);
    glBindFramebuffer(GL_FRAMEBUFFER, t.frame);
    glReadPixels(0, 0, t.width, t.height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    return pixels;
}

void Gpu::Forget(Texture& texture) {
    if (gl.on && texture.gpu_ && !dynamic_cast<RenderTexture*>(&texture)) glDeleteTextures(1, &texture.gpu_);
    texture.gpu_ = texture.gpuVersion_ = 0;
}

void Gpu::ForgetTarget(RenderTexture& texture) {
    auto found = Targets().find(texture.InstanceId());
    if (found != Targets().end()) {
        if (gl.on) Free(found->second);
        Targets().erase(found);
    }
    texture.gpu_ = 0;
}

void Gpu::Forget(Mesh& mesh) {
    if (!gl.on || !mesh.gpu_) return;
    const GLuint buffers[] = {mesh.vertexBuffer_, mesh.indexBuffer_};
    glDeleteVertexArrays(1, &mesh.gpu_);
    glDeleteBuffers(2, buffers);
}

void Gpu::Forget(UIBatch& batch) {
    if (!gl.on || !batch.gpu_) return;
    const GLuint buffers[] = {batch.vertexBuffer_, batch.indexBuffer_};
    glDeleteVertexArrays(1, &batch.gpu_);
    glDeleteBuffers(2, buffers);
}

const Graphics::Counts& Graphics::FrameCounts() { return counts; }
void CountCulled(int number) { counts.culled += number; }

}  // namespace engine
