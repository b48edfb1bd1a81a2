/*
 * Does the drawing with OpenGL: it owns the programs, render targets, shadow map and the card's
 * copies of textures, meshes and interface batches. A frame runs from BeginFrame, which sizes the
 * targets, through Draw for each view and then each interface batch, to FinishFrame. The scene may
 * go into a separate target of another size, which FinishScene copies to the screen before the
 * interface is drawn over it. Uploads happen on first use and whenever an object's version differs
 * from the one sent. State is shared through `gl`, `counts` and the targets below, and most calls
 * do nothing until Start has set gl.on.
 */
#include "engine/draw/Gpu.h"

#include <cstring>

#include "engine/draw/GpuState.h"
#include "engine/draw/Mesh.h"
#include "engine/draw/SceneDrawing.h"
#include "engine/draw/Shaders.h"
#include "engine/draw/UIBatch.h"
#include "engine/scene/Time.h"
#include "engine/text/FontFace.h"

namespace engine {

GpuState gl;
// Sums over the current frame; BeginFrame reads them for the level of detail before it clears
// them.
Graphics::Counts counts;

namespace {

// In the order of the Uniform enum, by which Build files the locations. The assertion below
// compares the number of names, not their order.
const char* const UniformNames[] = {
    "uViewProjection", "uShadow",   "uUv",       "uTime",    "uTexture",  "uShadowMap", "uSchemeR",
    "uSchemeG",        "uSchemeB",  "uRim",      "uRimMore", "uShown",    "uEye",       "uForward",
    "uSunDirection",   "uSun",      "uSky",      "uEarth",   "uFog",      "uRange",     "uData",
    "uVertices",       "uFirst",    "uToClip",   "uLetters", "uCut",      "uVignette",  "uBloom",
    "uSmooth",         "uPlain",    "uCorners",  "uReach",   "uTexture0", "uTexture1",  "uTexture2",
    "uTexture3",       "uTexture4", "uTexture5", "uTexture6"};
static_assert(std::size(UniformNames) == size_t(Uniform::Count));

GpuTarget screen, window;    // what the player sees: drawn to be read, or straight into the window
GpuTarget scaled;            // the scene, where it has another size than the screen
// Chosen by BeginFrame. A null render target means this one everywhere below.
GpuTarget* shown = &screen;  // one of the first two
bool sceneWaits = false;     // it isn't finished yet, and the interface isn't begun

// By the InstanceId of the render texture. References into this map stay good while others are
// added, so Use may hand them out.
std::unordered_map<int, GpuTarget>& Targets() {
    static std::unordered_map<int, GpuTarget> targets;
    return targets;
}

// Gives back the shader even when it didn't compile; linking then fails too, and Build logs that
// as well.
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

// One source serves several programs: `defines` is put before the light code and the shader
// itself, so that both can switch on it.
void Build(Program& program, const std::string& defines, const char* vertex, const char* fragment) {
    program.id = glCreateProgram();
    GLuint v = Compile(GL_VERTEX_SHADER, shaders::Common + defines + shaders::Light + vertex);
    GLuint f = Compile(GL_FRAGMENT_SHADER, shaders::Common + defines + shaders::Light + fragment);
    glAttachShader(program.id, v);
    glAttachShader(program.id, f);
    glLinkProgram(program.id);
    // The program keeps the attached shaders for as long as it needs them, so they can be given up
    // here.
    glDeleteShader(v);
    glDeleteShader(f);
    GLint ok = 0;
    glGetProgramiv(program.id, GL_LINK_STATUS, &ok);
    if (!ok) Log::Error("a shader program doesn't link");
    // A name that the program doesn't use gets -1, which OpenGL ignores when a value is set.
    for (int i = 0; i < int(Uniform::Count); i++) program.places[i] = glGetUniformLocation(program.id, UniformNames[i]);
    // Where its pictures are found never changes.
    glUseProgram(program.id);
    program.Set(Uniform::Texture, 0);
    program.Set(Uniform::ShadowMap, ShadowUnit);
    program.Set(Uniform::Data, DataUnit);
    program.Set(Uniform::Vertices, VerticesUnit);
    program.Set(Uniform::Letters, LettersUnit);
    // Picture0 to Picture6 read from units 0 to 6. Picture0 thus shares unit 0 with Texture.
    for (int i = 0; i < 7; i++) program.Set(Uniform(int(Uniform::Picture0) + i), i);
}

// ---- What is drawn into ----

GLuint Samples(GLenum format, int width, int height, int samples) {
    GLuint id = 0;
    glGenRenderbuffers(1, &id);
    glBindRenderbuffer(GL_RENDERBUFFER, id);
    // With 0 samples this is plain storage, which goes with a target that is drawn straight into
    // its picture.
    if (samples > 0)
        glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, format, width, height);
    else
        glRenderbufferStorage(GL_RENDERBUFFER, format, width, height);
    return id;
}

void Free(GpuTarget& t) {
    // Without samples both frames are the same object and must be deleted once. Zeros are ignored
    // by the delete calls, so an empty target may be freed too.
    const GLuint frames[] = {t.frame, t.flatFrame == t.frame ? 0 : t.flatFrame}, buffers[] = {t.color, t.depth};
    glDeleteFramebuffers(2, frames);
    glDeleteRenderbuffers(2, buffers);
    glDeleteTextures(1, &t.picture);
    t = GpuTarget();
}

// Replaces whatever the target held. With samples it has two framebuffers: `frame`, which is drawn
// into, and `flatFrame` around the picture, which Flatten fills. Without samples both are one. The
// target's framebuffer is left bound.
void Make(GpuTarget& t, int width, int height, bool depth, int samples) {
    Free(t);
    t.width = width;
    t.height = height;
    glGenTextures(1, &t.picture);
    glBindTexture(GL_TEXTURE_2D, t.picture);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, width, height);
    for (GLenum name : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) glTexParameteri(GL_TEXTURE_2D, name, GL_LINEAR);
    for (GLenum name : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) glTexParameteri(GL_TEXTURE_2D, name, GL_CLAMP_TO_EDGE);
    glGenFramebuffers(1, &t.flatFrame);
    glBindFramebuffer(GL_FRAMEBUFFER, t.flatFrame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, t.picture, 0);
    t.frame = t.flatFrame;
    if (samples > 0) {
        glGenFramebuffers(1, &t.frame);
        glBindFramebuffer(GL_FRAMEBUFFER, t.frame);
        t.color = Samples(GL_RGBA8, width, height, samples);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, t.color);
    }
    if (depth) {
        // Attached to the framebuffer bound last, the one that is drawn into. Its number of
        // samples must equal that of the colour, or the framebuffer isn't complete.
        t.depth = Samples(GL_DEPTH24_STENCIL8, width, height, samples);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, t.depth);
    }
}

// Drawing goes there from now on. The first to come clears everything, so that the card needn't fetch what was there
// before; a clear of a part can't do that.
void Open(GpuTarget& t, const Rect& part, const Color& clear, bool clearsColor, bool clearsDepth) {
    // Scissor and write masks also hold for glClear, so what earlier drawing left behind is undone
    // before anything is cleared.
    glBindFramebuffer(GL_FRAMEBUFFER, t.frame);
    glViewport(GLint(part.x), GLint(part.y), GLsizei(part.width), GLsizei(part.height));
    glDisable(GL_SCISSOR_TEST);
    glDepthMask(GL_TRUE);
    glStencilMask(0xFF);
    // A view that covers the target or more counts as whole; its clear can then do the work of the
    // first one.
    bool whole = part.x <= 0 && part.y <= 0 && part.width >= float(t.width) && part.height >= float(t.height);
    t.changed = true;
    if (t.fresh) {
        t.fresh = false;
        // If the first view fills just a part, or keeps the colour, everything becomes black:
        // opaque for the screen, window and scene, transparent for render textures. The part then
        // gets its own clear below.
        if (whole && clearsColor)
            glClearColor(clear.r, clear.g, clear.b, clear.a);
        else
            glClearColor(0, 0, 0, &t == &screen || &t == &window || &t == &scaled ? 1 : 0);
        glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
        if (whole) return;
    }
    if (!clearsColor && !clearsDepth) return;
    if (!whole) {
        // The viewport doesn't limit glClear, so a view on a part of the target needs the scissor.
        glEnable(GL_SCISSOR_TEST);
        glScissor(GLint(part.x), GLint(part.y), GLsizei(part.width), GLsizei(part.height));
    }
    glClearColor(clear.r, clear.g, clear.b, clear.a);
    glClear((clearsColor ? GL_COLOR_BUFFER_BIT : 0u) |
            (clearsDepth ? GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT : 0u));
    glDisable(GL_SCISSOR_TEST);
}

// Goes on drawing over the whole target and keeps what is there; an untouched one gets its first
// clear.
void Reopen(GpuTarget& t) { Open(t, {0, 0, float(t.width), float(t.height)}, Color::Clear, false, false); }

// Brings the samples of each pixel together. What is drawn anew each frame needn't be stored besides.
void Flatten(GpuTarget& t, bool isLast = false) {
    // `changed` is set by Open, so a target that is bound several times in a row is resolved once.
    if (!t.changed || !t.HasPicture()) return;
    t.changed = false;
    // Without samples the drawing went straight into the picture.
    if (t.frame == t.flatFrame) return;
    // The caller may be in the middle of drawing elsewhere, so its framebuffer is bound again at
    // the end.
    GLint before = 0;
    glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &before);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, t.frame);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, t.flatFrame);
    glBlitFramebuffer(0, 0, t.width, t.height, 0, 0, t.width, t.height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    const GLenum all[] = {GL_COLOR_ATTACHMENT0, GL_DEPTH_ATTACHMENT, GL_STENCIL_ATTACHMENT};
    // The samples and the depth may be dropped after the last use, which spares the card writing
    // them to memory. They can't be read afterwards.
    if (isLast) glInvalidateFramebuffer(GL_READ_FRAMEBUFFER, 3, all);
    glBindFramebuffer(GL_FRAMEBUFFER, GLuint(before));
}

// The scene is complete: stretched to the screen's size where it has another one, with soft edges, glowing and darkened
// toward the corners if wanted.
void FinishScene() {
    // Runs once for a scene, however many interface batches follow; FinishFrame calls it for
    // frames without an interface.
    if (!std::exchange(sceneWaits, false)) return;
    bool stretched = scaled.width > 0;
    // The scene is already in its final place, and a vignette is all that can be added there.
    // Bloom and FXAA read the scene, so BeginFrame has made `scaled` for them.
    if (!stretched && !gl.quality.vignette) return;
    if (stretched) Flatten(scaled, true);
    Reopen(*shown);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    if (stretched) {
        glDisable(GL_BLEND);
    } else {
        glEnable(GL_BLEND);
        // Multiplies what is on the screen by what the shader gives. With the white texture bound
        // below, that is the darkening alone.
        glBlendFunc(GL_ZERO, GL_SRC_COLOR);
    }
    glUseProgram(gl.copy.id);
    gl.copy.Set(Uniform::Vignette, gl.quality.vignette ? 0.2f : 0.f);
    gl.copy.Set(Uniform::Bloom, gl.quality.bloom ? 0.4f : 0.f);
    gl.copy.Set(Uniform::Smooth, stretched && gl.quality.antiAliasing == AntiAliasing::FXAA ? 1.f : 0.f);
    glActiveTexture(GL_TEXTURE0);
    if (stretched)
        glBindTexture(GL_TEXTURE_2D, scaled.picture);
    else
        Gpu::Bind(*Texture::White());
    glBindVertexArray(gl.nothing);
    // No vertex data is bound: three corners come from the shader itself, and `gl.nothing` is
    // there because a vertex array must be bound.
    glDrawArrays(GL_TRIANGLES, 0, 3);
    counts.drawCalls++;
}

}  // namespace

Vector3 ToLinear(const Color& c) {
    // A power of 2.2 stands for the screen's curve: 0.5 becomes about 0.22. Negative parts are cut
    // off first, since their power would be NaN.
    return {std::pow(std::max(c.r, 0.f), 2.2f), std::pow(std::max(c.g, 0.f), 2.2f), std::pow(std::max(c.b, 0.f), 2.2f)};
}

bool Gpu::On() { return gl.on; }
std::string Gpu::Name() { return gl.on ? reinterpret_cast<const char*>(glGetString(GL_RENDERER)) : ""; }

bool Gpu::Start() {
    // In the order of the program numbers that ProgramOf returns, as these index gl.scene.
    const char* const kinds[SceneProgramCount] = {"#define TEXTURED\n", "#define PICTURE\n", "#define GROUND\n",
                                                  "#define WATER\n", "#define GHOST\n"};
    for (int i = 0; i < SceneProgramCount; i++)
        Build(gl.scene[i], kinds[i], shaders::SceneVertex, shaders::SceneFragment);
    Build(gl.models, "", shaders::ModelVertex, shaders::ModelFragment);
    Build(gl.dyingModels, "#define DYING\n", shaders::ModelVertex, shaders::ModelFragment);
    Build(gl.modelShadows, "#define SHADOW\n", shaders::ModelVertex, shaders::ShadowFragment);
    Build(gl.interface, "", shaders::InterfaceVertex, shaders::InterfaceFragment);
    Build(gl.copy, "", shaders::CopyVertex, shaders::CopyFragment);
    Build(gl.shrink, "", shaders::CopyVertex, shaders::ShrinkFragment);
    glGenBuffers(1, &gl.instances);
    glGenVertexArrays(1, &gl.nothing);
    glGenFramebuffers(1, &gl.textureFrame);
    GLint samples = 0;
    glGetIntegerv(GL_MAX_SAMPLES, &samples);
    // Four samples at most, or fewer where the card has fewer.
    gl.samples = std::min(samples, 4);
    // Set last: until then Draw, Bind's callers and the rest see the card as off.
    gl.on = true;
    return true;
}

// Textures that were drawn on the card are fetched while it can still be read, which needs gl.on;
// just then is the state thrown away. Assets keep their contents and lose their names on the card.
void Gpu::Stop() {
    for (Asset* asset : Asset::All())
        if (auto* texture = dynamic_cast<Texture*>(asset)) Fetch(*texture);
    // The context takes everything with it. What lives on is uploaded again after the next start.
    Targets().clear();
    screen = window = scaled = GpuTarget();
    GpuModels::Stop();
    gl = GpuState();
    for (Asset* asset : Asset::All()) {
        // With both at 0 the next use makes and fills a new object, even if the asset hasn't
        // changed.
        if (auto* texture = dynamic_cast<Texture*>(asset)) texture->gpu_ = texture->gpuVersion_ = 0;
        if (auto* mesh = dynamic_cast<Mesh*>(asset)) mesh->gpu_ = mesh->gpuVersion_ = 0;
    }
    for (CanvasDrawing* canvas : CanvasDrawing::All()) canvas->batch.gpu_ = canvas->batch.gpuVersion_ = 0;
    SceneDrawing::Stream().gpu_ = SceneDrawing::Stream().gpuVersion_ = 0;
}

// Prepares targets and settings, without drawing. Comparisons with the old gl.quality have to come
// before it is replaced.
void Gpu::BeginFrame(int width, int height, const Quality& quality, bool inWindow) {
    // Sums over the last frame tell whether models must be coarser, a little at a time.
    if (quality.triangleLimit > 0) {
        // With a limit of 1,000,000 triangles, 1,200,000 make models 1.2 times as coarse, and
        // 2,000,000 no more than 1.3 times. Below 85 percent coarseness falls by 2 percent a
        // frame; between 85 and 97 it rests, so that detail doesn't flicker. It stays within 1 and
        // 8.
        float part = float(counts.triangles) / float(quality.triangleLimit);
        gl.coarseness = std::clamp(gl.coarseness * (part > 0.97f   ? std::min(part, 1.3f)
                                                    : part < 0.85f ? 0.98f
                                                                   : 1),
                                   1.f, 8.f);
    }
    counts = {};
    if (!gl.on) return;
    // Samples are used for the TAA setting; FXAA works on the finished picture, in FinishScene.
    int samples = quality.antiAliasing == AntiAliasing::TAA ? gl.samples : 0;
    // Another limit means another size on the card, so all textures are dropped and sent again
    // when next bound.
    if (gl.quality.textureLimit != quality.textureLimit)
        for (Asset* asset : Asset::All())
            if (auto* texture = dynamic_cast<Texture*>(asset)) Forget(*texture);
    bool samplesChanged = (gl.quality.antiAliasing == AntiAliasing::TAA) != (samples > 0);
    gl.quality = quality;
    shown = inWindow ? &window : &screen;
    // The window's framebuffer isn't made here; its size is all that is noted.
    if (inWindow)
        window.width = width, window.height = height;
    else if (screen.width != width || screen.height != height || samplesChanged)
        Make(screen, width, height, true, samples);
    // A window of 1920 by 1080 at a scale of 0.75 gives a scene of 1440 by 810, and no side falls
    // below 1.
    float scale = std::clamp(quality.renderScale, 0.25f, 2.f);
    int sceneWidth = std::max(1, int(float(width) * scale)), sceneHeight = std::max(1, int(float(height) * scale));
    // Bloom and soft edges must be able to look at the scene, and a window has one sample for each pixel.
    bool isLookedAt = quality.bloom || quality.antiAliasing == AntiAliasing::FXAA || (inWindow && samples > 0);
    // At full size and with nothing that reads the scene, it is drawn straight to the screen. A
    // `scaled` of width 0 is the sign for that everywhere below.
    if (scale == 1 && !isLookedAt)
        Free(scaled);
    else if (scaled.width != sceneWidth || scaled.height != sceneHeight || samplesChanged)
        Make(scaled, sceneWidth, sceneHeight, true, samples);
    // The first Open of each target in this frame will clear it.
    shown->fresh = scaled.fresh = true;
    sceneWaits = false;
}

// Resolves the render textures that were drawn into since the last time, so that later reads find
// finished pictures.
void Gpu::FinishPictures() {
    if (!gl.on) return;
    for (auto& [id, target] : Targets()) Flatten(target);
}

void Gpu::FinishFrame() {
    if (!gl.on) return;
    FinishScene();
    // If nothing was drawn, the screen is still cleared and doesn't show the frame before.
    if (shown->fresh) Reopen(*shown);
    if (shown != &window) return;
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    // The window's depth and stencil aren't needed once the frame is done. The default framebuffer
    // takes these names, not those of attachments.
    const GLenum rest[] = {GL_DEPTH, GL_STENCIL};
    glInvalidateFramebuffer(GL_FRAMEBUFFER, 2, rest);
}

// Gives the target to draw into, and makes or remakes that of a render texture when its size
// differs. A new one is cleared at once, so that reading it before any camera has drawn gives an
// empty picture.
GpuTarget& Gpu::Use(RenderTexture* target) {
    if (!target) return *shown;
    GpuTarget& t = Targets()[target->InstanceId()];
    if (t.width != target->Width() || t.height != target->Height()) {
        GLint frame = 0, part[4] = {};  // somebody may be drawing
        // Make and Reopen move the framebuffer and viewport, and Bind may come here in the midst
        // of a batch; both are put back below.
        glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &frame);
        glGetIntegerv(GL_VIEWPORT, part);
        Make(t, target->Width(), target->Height(), target->DepthKind() != RenderTexture::Depth::None, gl.samples);
        Reopen(t);
        glBindFramebuffer(GL_FRAMEBUFFER, GLuint(frame));
        glViewport(part[0], part[1], part[2], part[3]);
    }
    target->created_ = true;
    // A borrowed name: the GpuTarget owns the picture, which is why Forget doesn't delete it for
    // render textures.
    target->gpu_ = t.picture;
    return t;
}

// Binds to the active texture unit and uploads first if needed. Callers choose the unit
// beforehand.
void Gpu::Bind(Texture& texture) {
    if (auto* target = dynamic_cast<RenderTexture*>(&texture)) {
        GpuTarget& t = Use(target);
        Flatten(t);
        glBindTexture(GL_TEXTURE_2D, t.picture);
        return;
    }
    if (texture.gpu_ && texture.gpuVersion_ == texture.version_) return glBindTexture(GL_TEXTURE_2D, texture.gpu_);
    if (!texture.gpu_ && !texture.isDrawnInto_) texture.Pixels();
    const Bitmap& image = texture.image_;
    // Reduced only if both sides exceed 256 and the card doesn't draw into it: at a limit of 1,
    // 1024 by 512 becomes 512 by 256, while 1024 by 256 stays.
    bool smooth = texture.filter == TextureFilter::Smooth,
         isSmaller = gl.quality.textureLimit > 0 && !texture.isDrawnInto_ && image.width > 256 && image.height > 256;
    if (texture.gpu_ && !isSmaller && !image.pixels.empty()) {  // only what changed
        glBindTexture(GL_TEXTURE_2D, texture.gpu_);
        // The changed rectangle lies within longer rows, so OpenGL must know their full length. It
        // is set back to 0 for uploads whose rows are packed.
        glPixelStorei(GL_UNPACK_ROW_LENGTH, image.width);
        glTexSubImage2D(GL_TEXTURE_2D, 0, texture.left_, texture.low_, texture.right_ - texture.left_,
                        texture.high_ - texture.low_, GL_RGBA, GL_UNSIGNED_BYTE, image.At(texture.left_, texture.low_));
        glPixelStorei(GL_UNPACK_ROW_LENGTH, 0);
        // The smaller levels are made from the first and would otherwise show the old pixels.
        if (smooth) glGenerateMipmap(GL_TEXTURE_2D);
        texture.gpuVersion_ = texture.version_;
        return;
    }
    if (!texture.gpu_) glGenTextures(1, &texture.gpu_);
    glBindTexture(GL_TEXTURE_2D, texture.gpu_);
    Bitmap reduced;
    if (isSmaller)
        reduced = image.Scaled(image.width >> gl.quality.textureLimit, image.height >> gl.quality.textureLimit);
    const Bitmap& sent = isSmaller ? reduced : image;
    static const uint8_t white[4] = {255, 255, 255, 255};
    // An image without a size becomes one white pixel, so that there is something to sample.
    bool isNothing = sent.width <= 0 || sent.height <= 0;
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, isNothing ? 1 : sent.width, isNothing ? 1 : sent.height, 0, GL_RGBA,
                 GL_UNSIGNED_BYTE,
                 isNothing             ? white
                 : sent.pixels.empty() ? nullptr
                                       : sent.pixels.data());
    // Storage made from a null pointer has undefined contents, so it is cleared through the spare
    // framebuffer.
    if (!isNothing && sent.pixels.empty()) {  // clear until something is drawn into it
        GLint before = 0;
        glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &before);
        glBindFramebuffer(GL_FRAMEBUFFER, gl.textureFrame);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture.gpu_, 0);
        glDisable(GL_SCISSOR_TEST);
        glClearColor(0, 0, 0, 0);
        glClear(GL_COLOR_BUFFER_BIT);
        glBindFramebuffer(GL_FRAMEBUFFER, GLuint(before));
    }
    if (smooth) glGenerateMipmap(GL_TEXTURE_2D);
    GLint wrap = texture.repeat ? GL_REPEAT : GL_CLAMP_TO_EDGE,
          near = texture.filter == TextureFilter::Nearest ? GL_NEAREST : GL_LINEAR;
    // Smaller levels serve for minifying alone; OpenGL has no such filter for magnifying, so that
    // one gets `near`.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, smooth ? GL_LINEAR_MIPMAP_LINEAR : near);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, near);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
    texture.gpuVersion_ = texture.version_;
}

// Draws a part of `from` into the rectangle `part` of `to`, cut to the shape that `ground`
// describes. The framebuffer isn't put back, so what draws next has to open its target.
void Gpu::Shrink(RenderTexture& from, Texture& to, const Rect& part, const Ground& ground) {
    if (!gl.on) return;
    if (!std::exchange(to.isDrawnInto_, true)) Forget(to);  // the card's copy may have been a smaller one
    glActiveTexture(GL_TEXTURE0);
    // `to` is bound first so that it exists on the card, and `from` second because it must be the
    // one left on unit 0 for the shader.
    Bind(to);
    Bind(from);
    glBindFramebuffer(GL_FRAMEBUFFER, gl.textureFrame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, to.gpu_, 0);
    glViewport(GLint(part.x), GLint(part.y), GLsizei(part.width), GLsizei(part.height));
    for (GLenum test : {GL_DEPTH_TEST, GL_CULL_FACE, GL_BLEND, GL_SCISSOR_TEST}) glDisable(test);
    glUseProgram(gl.shrink.id);
    // Corner 0 is the origin, and corners 1 and 2 give the edges to the right and up from it.
    // Corners (2, 1), (6, 1) and (2, 4) give the edges (4, 0) and (0, 3).
    const Vector2 *corners = ground.corners, right = corners[1] - corners[0], up = corners[2] - corners[0];
    gl.shrink.Set(Uniform::Corners, Vector4{right.x, right.y, up.x, up.y});
    // Range carries the origin and the edge's shape here, unlike in SetLight, where it holds fog
    // and shadows.
    gl.shrink.Set(Uniform::Range, Vector4{corners[0].x, corners[0].y, ground.round, ground.soft});
    gl.shrink.Set(Uniform::Reach, Vector4{ground.reach.x, ground.reach.y, 0, 0});
    glBindVertexArray(gl.nothing);
    glDrawArrays(GL_TRIANGLES, 0, 3);
    // Taken off again, so that the spare framebuffer doesn't hold on to the texture while others
    // read it.
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, 0, 0);
    glBindTexture(GL_TEXTURE_2D, to.gpu_);
    if (to.filter == TextureFilter::Smooth) glGenerateMipmap(GL_TEXTURE_2D);
    // Tells Fetch that the card has newer pixels than the image in memory.
    to.isDrawn_ = true;
}

// Brings pixels drawn on the card back to memory. It does nothing unless Shrink has drawn since
// the last call, so it may be called freely.
void Gpu::Fetch(const Texture& texture) {
    if (!std::exchange(texture.isDrawn_, false) || !gl.on || !texture.gpu_) return;
    texture.image_.pixels.resize(size_t(texture.image_.width) * size_t(texture.image_.height) * 4);
    glActiveTexture(GL_TEXTURE0);
    Bind(const_cast<Texture&>(texture));  // what was written meanwhile
    GLint before = 0;
    glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &before);
    glBindFramebuffer(GL_FRAMEBUFFER, gl.textureFrame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture.gpu_, 0);
    glReadPixels(0, 0, texture.image_.width, texture.image_.height, GL_RGBA, GL_UNSIGNED_BYTE,
                 texture.image_.pixels.data());
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, 0, 0);
    glBindFramebuffer(GL_FRAMEBUFFER, GLuint(before));
}

// ---- A view ----

void SetLight(const Program& program, const DrawView& view) {
    // Uniforms belong to the program in use, so `program` must be bound before this is called.
    program.Set(Uniform::ViewProjection, view.projection * view.view);
    program.Set(Uniform::ToShadow, gl.toShadow);
    program.Set(Uniform::Time, view.time);
    program.Set(Uniform::Plain, view.plain ? 1.f : 0.f);
    program.Set(Uniform::Eye, view.position);
    program.Set(Uniform::Forward, view.forward.Normalized());
    program.Set(Uniform::SunDirection, view.sunDirection.Normalized());
    // Light is reckoned linearly, and each alpha serves as a strength. Fog is passed on as it is.
    program.Set(Uniform::Sun, ToLinear(view.sun) * view.sun.a);
    program.Set(Uniform::Sky, ToLinear(view.sky) * view.sky.a);
    program.Set(Uniform::Earth, ToLinear(view.ground) * view.ground.a);
    program.Set(Uniform::Fog, Vector4{view.fog.r, view.fog.g, view.fog.b, view.fog.a});
    // Without shadows this frame the strength is 0, so an old map has no effect. The last value is
    // the width of one texel of the map.
    program.Set(Uniform::Range, Vector4{view.fogStart, view.fogEnd, gl.hasShadows ? view.shadowStrength : 0,
                                        1 / float(std::max(gl.shadowSize, 1))});
}

// The shadow map covers what the camera sees of the ground, and no more.
void Gpu::PlaceShadows(const DrawView& view) {
    int size = gl.quality.shadowMapSize;
    // The map is made again just when the setting has another size.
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
        // The sampler compares depths itself, and with the linear filter it blends the results of
        // neighbouring texels, which softens edges.
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_FUNC, GL_LEQUAL);
        glGenFramebuffers(1, &gl.shadowFrame);
        glBindFramebuffer(GL_FRAMEBUFFER, gl.shadowFrame);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, gl.shadowMap, 0);
        gl.shadowSize = size;
    }
    Vector3 sun = view.sunDirection.Normalized();
    // The light's space is turned but not moved, which ties the texel grid below to the world. For
    // a sun almost straight above or below, Up would be parallel to the view and give no rotation,
    // so Forward takes its place.
    Matrix4 toLight =
        Matrix4::Placement(Vector3::Zero,
                           Quaternion::Look(sun, std::fabs(sun.y) > 0.99f ? Vector3::Forward : Vector3::Up))
            .Inverse();
    Matrix4 toWorld = (view.projection * view.view).Inverse();
    Vector3 low{1e9f, 1e9f, 1e9f}, high = -low;
    for (int i = 0; i < 4; i++) {
        // The bits of i choose the corner: 0 is (-1, -1), 1 is (1, -1), 2 is (-1, 1) and 3 is (1,
        // 1).
        float x = i & 1 ? 1 : -1, y = i & 2 ? 1 : -1;
        Vector3 near = toWorld.Point({x, y, -1}), far = toWorld.Point({x, y, 1});
        Vector3 along = (far - near).Normalized();
        float reach = std::min(Distance(near, far), view.shadowDistance), start = 0;
        if (along.y < -0.01f) {  // looking down: from the height of roofs to the ground
            // From a height of 30 with along.y = -0.8 the part from (30 - 6) / 0.8 = 30 to 30.5 /
            // 0.8, about 38, is covered, if the shadow distance allows it. A camera below 6 starts
            // at 0.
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
    // The depth begins 40 before what is seen, so that things outside the view on the light's side
    // still cast their shadows into it.
    gl.toShadow = Matrix4::Orthographic(center.x - side / 2, center.x + side / 2, center.y - side / 2,
                                        center.y + side / 2, low.z - 40, high.z + 5) *
                  toLight;
    gl.shadowTexel = texel;
}

void Gpu::DrawShadows(const GpuModels& models) {
    glBindFramebuffer(GL_FRAMEBUFFER, gl.shadowFrame);
    glViewport(0, 0, gl.shadowSize, gl.shadowSize);
    glDisable(GL_SCISSOR_TEST);
    // The depth can't be cleared while writing to it is off.
    glDepthMask(GL_TRUE);
    glClear(GL_DEPTH_BUFFER_BIT);
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    // Pushes the stored depth back a little, so that surfaces don't shadow themselves. It is
    // turned off again, or the scene would be shifted too.
    glEnable(GL_POLYGON_OFFSET_FILL);
    glPolygonOffset(1.5f, 2);
    models.DrawShadows();
    glDisable(GL_POLYGON_OFFSET_FILL);
}

// Draws one view. Items are split first: plain untextured models go to GpuModels, the rest to
// DrawItems. Shadows are drawn next, into their own map, and then the target is opened for the
// scene.
void Gpu::Draw(const DrawView& view, const std::vector<DrawItem>& items) {
    if (!gl.on) return;
    // Without a single caster the whole shadow pass is spared.
    gl.hasShadows = gl.quality.shadowMapSize > 0 && view.shadows &&
                    std::any_of(items.begin(), items.end(), [](const DrawItem& item) { return item.castsShadow; });
    if (gl.hasShadows) PlaceShadows(view);

    GpuTarget& whole = Use(view.target);
    // The screen's view goes to `scaled` where there is one; render textures keep their own size.
    bool stretched = &whole == shown && scaled.width > 0;
    GpuTarget& target = stretched ? scaled : whole;
    // The viewport is given in pixels of the whole: with a scene of 1440 for a screen of 1920, x =
    // 960 becomes 720.
    float sx = float(target.width) / float(whole.width), sy = float(target.height) / float(whole.height);
    Rect part{view.viewport.x * sx, view.viewport.y * sy, view.viewport.width * sx, view.viewport.height * sy};

    // A pixel's size in the world, at a distance of 1; the same everywhere without perspective.
    float pixel = 2 / (view.projection.m[5] * std::max(part.height, 1.f)) * gl.coarseness;
    // A perspective matrix takes w from the depth and has 0 in this corner; an orthographic one
    // has 1.
    bool perspective = view.projection.m[15] == 0;
    // Kept between calls for their memory, so a call mustn't begin while another is still running.
    static GpuModels models;
    static std::vector<const DrawItem*> others;
    models.Begin();
    others.clear();
    for (const DrawItem& item : items) {
        // DrawItems and its helpers use mesh, material and shader without asking; this is where
        // that is ensured.
        if (!item.mesh || item.mesh->indices.empty() || !item.material || !item.material->shader) continue;
        auto read = DrawValues::Of(*item.material, item.properties);
        if (item.isSeen) {
            // The last argument is the size of a pixel at the item's distance, by which its detail
            // can be chosen. The lower bound keeps it above 0 close to the camera.
            if (item.material->shader->program == 0 && !item.texture && !read->texture)
                models.Add(item, *read, perspective ? pixel * std::max(item.depth, 0.1f) : pixel);
            else
                others.push_back(&item);
            counts.instances++;
        }
        // Outside the test for isSeen: a thing beside the view may throw its shadow into it.
        if (gl.hasShadows && item.castsShadow)
            models.AddShadow(item, *read, gl.shadowTexel * gl.coarseness * 2);  // its edges are soft
    }
    // Sent once, before the shadows, since both passes draw from it.
    models.Send();
    if (gl.hasShadows) DrawShadows(models);

    // Comes after the shadow pass and the reading of targets, which bind other framebuffers and
    // viewports.
    Open(target, part, view.clear, view.clearsColor, view.clearsDepth);
    if (&whole == shown) sceneWaits = true;
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    glDisable(GL_BLEND);
    glActiveTexture(GL_TEXTURE0 + ShadowUnit);
    // On a unit of its own, so that binding pictures on unit 0 leaves it in place.
    glBindTexture(GL_TEXTURE_2D, gl.shadowMap);
    models.Draw(view);
    DrawItems(view, others);
}

// Draws into the target that is open at the moment and doesn't sort out incomplete items as Draw
// does, so each needs a mesh, a material and a shader.
void Gpu::DrawClear(const DrawView& view, const std::vector<const DrawItem*>& items) {
    if (gl.on) DrawItems(view, items);
}

namespace {
// What the card reads for each instance: six groups of four floats, 96 bytes. UseInstances counts
// on this size and order, and UploadInstances writes tint, blink and bounce in one copy.
struct Instance {
    float rows[12];
    float tint[4], blink[4], bounce[4];
};

int ProgramOf(const Shader& shader) {
    static const int programs[] = {TexturedProgram, PictureProgram, PictureProgram, PictureProgram,
                                   GroundProgram,   WaterProgram,   GhostProgram};
    // Numbers outside the table are clamped to its ends; 1, 2 and 3 share the picture program.
    return programs[std::clamp(shader.program, 0, 6)];
}

void Switch(GLenum ability, bool on) { on ? glEnable(ability) : glDisable(ability); }

// Tells how the vertices in the bound buffer are made up.
struct Attribute {
    int size;
    GLenum type;
    size_t offset;
};
template <class V>
void Attributes(std::initializer_list<Attribute> attributes) {
    GLuint index = 0;
    for (auto& [size, type, offset] : attributes) {
        glEnableVertexAttribArray(index);
        // Locations follow the order of the list. Bytes are scaled, so 255 arrives as 1; floats
        // are passed as they are. The buffer has to be bound beforehand, since the pointer refers
        // to it.
        glVertexAttribPointer(index++, size, type, type == GL_UNSIGNED_BYTE, sizeof(V),
                              reinterpret_cast<void*>(offset));
    }
}

// One thing to draw; what has the same queue, state and shape is drawn in one call.
struct Row {
    int queue;
    uint64_t state, shape;
    const DrawItem* item;
    std::shared_ptr<const DrawValues> values;
    int part;

    bool JoinsWith(const Row& other) const {
        return state == other.state && shape == other.shape && queue == other.queue;
    }
};

uint64_t StateOf(const DrawItem& item, const DrawValues& values) {
    // Program and shadow flag stay below 64, so they fit under the shifted look: program 4 with
    // shadows adds 9.
    uint64_t state = values.look * 64 + uint64_t(ProgramOf(*item.material->shader)) * 2 + (item.receivesShadow ? 1 : 0);
    if (!item.texture) return state;
    const Rect& uv = item.uv;
    // An item's own texture and uv are set once for a draw call, so they have to separate the
    // states too.
    return state * 31 + uint64_t(item.texture->InstanceId()) +
           uint64_t(uv.x * 8191 + uv.y * 127 + uv.width * 1021 + uv.height * 61) * 977;
}

// Makes a row for each thing, or for each part where the parts have places of their own, and sorts
// so that rows which can be drawn together become neighbours.
std::vector<Row> RowsOf(const std::vector<const DrawItem*>& items) {
    std::vector<Row> rows;
    for (const DrawItem* item : items) {
        auto values = DrawValues::Of(*item->material, item->properties);
        // A negative queue in the material means that of its shader.
        int own = item->material->renderQueue, queue = own >= 0 ? own : item->material->shader->queue;
        uint64_t state = StateOf(*item, *values);
        const float* m = item->world.m;
        // A negative determinant turns the triangles around. Such things need the other front face
        // and can't share a call with the rest.
        bool mirrored = Dot(Cross({m[0], m[1], m[2]}, {m[4], m[5], m[6]}), {m[8], m[9], m[10]}) < 0;
        int parts = item->places ? int(item->mesh->parts.size()) : 1;
        for (int i = 0; i < parts; i++) {
            int part = item->places ? i : item->part;
            // The mesh is in the upper half, then the part, then the mirrored bit: part 2,
            // mirrored, gives 3 * 2 + 1 = 7 below. Adding 1 turns a part of -1 into 0.
            uint64_t shape = (uint64_t(uint32_t(item->mesh->InstanceId())) << 32) | uint64_t(uint32_t(part + 1) << 1) |
                             (mirrored ? 1 : 0);
            rows.push_back({queue, state, shape, item, values, part});
        }
    }
    // The queue comes first, so grouping doesn't change the order of the layers. Rows that are
    // equal in all three may change places.
    std::sort(rows.begin(), rows.end(), [](const Row& a, const Row& b) {
        return std::tie(a.queue, a.state, a.shape) < std::tie(b.queue, b.state, b.shape);
    });
    return rows;
}

// Instance i belongs to row i, so this must run after the sorting.
void UploadInstances(const std::vector<Row>& rows) {
    std::vector<Instance> instances(rows.size());
    for (size_t i = 0; i < rows.size(); i++) {
        Instance& to = instances[i];
        const DrawItem& item = *rows[i].item;
        const DrawValues& v = *rows[i].values;
        const Matrix4& place = item.places ? (*item.places)[size_t(rows[i].part)] : item.world;
        // Matrices are stored by columns; the upper three rows are sent, as the last one is the
        // same for every placement.
        for (int r = 0; r < 3; r++)
            for (int c = 0; c < 4; c++) to.rows[r * 4 + c] = place.m[c * 4 + r];
        const Color tint = item.tint * v.tint;
        const float all[12] = {tint.r,    tint.g,    tint.b,     tint.a,     v.blink.x,  v.blink.y,
                               v.blink.z, v.blink.w, v.bounce.x, v.bounce.y, v.bounce.z, v.bounce.w};
        std::memcpy(to.tint, all, sizeof all);
    }
    glBindBuffer(GL_ARRAY_BUFFER, gl.instances);
    // New storage on each call, so the card can go on reading the last one undisturbed.
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(instances.size() * sizeof(Instance)), instances.data(), GL_STREAM_DRAW);
}

// Sets what is the same for a whole state; tint, blink and bounce come with the instances instead.
void UseLook(const Program& program, const DrawItem& item, const DrawValues& v) {
    program.Set(Uniform::SchemeR, v.schemeR);
    program.Set(Uniform::SchemeG, v.schemeG);
    program.Set(Uniform::SchemeB, v.schemeB);
    program.Set(Uniform::Rim, v.rim);
    program.Set(Uniform::RimMore, v.rimMore);
    program.Set(Uniform::Shown, Vector4{v.shown.x, v.shown.y, v.death.w, item.receivesShadow ? 0.f : 1.f});
    program.Set(Uniform::Uv, item.texture ? Vector4{item.uv.width, item.uv.height, item.uv.x, item.uv.y} : v.uv);
    glActiveTexture(GL_TEXTURE0);
    // The item's own texture goes first, then that of its values, then white, which leaves the
    // tint as it is.
    Gpu::Bind(item.texture ? *item.texture : v.texture ? *v.texture : *Texture::White());
    const Shader& shader = *item.material->shader;
    glDepthMask(shader.writesDepth);
    Switch(GL_BLEND, shader.blend != Blend::Opaque);
    // Alpha has factors of its own, so that blended things add to the coverage of a transparent
    // target and don't lower it.
    glBlendFuncSeparate(GL_SRC_ALPHA, shader.blend == Blend::Additive ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA, GL_ONE,
                        GL_ONE_MINUS_SRC_ALPHA);
}

// What each of the equal things has of its own, from the first of them on.
void UseInstances(size_t first) {
    glBindBuffer(GL_ARRAY_BUFFER, gl.instances);
    for (GLuint a = 0; a < 6; a++) {
        glEnableVertexAttribArray(5 + a);
        // The start is shifted instead of passed to the draw call: from row 10 on, the groups
        // begin at 960, 976 and so on. These pointers belong to the mesh's vertex array, so it
        // must be bound, and they are set anew for each call.
        glVertexAttribPointer(5 + a, 4, GL_FLOAT, GL_FALSE, sizeof(Instance),
                              reinterpret_cast<void*>(first * sizeof(Instance) + a * 16));
        // Moves on once for each instance, not for each vertex.
        glVertexAttribDivisor(5 + a, 1);
    }
}
}  // namespace

// Everything that isn't a plain model: equal things are drawn together, straight from their meshes.
void Gpu::DrawItems(const DrawView& view, const std::vector<const DrawItem*>& items) {
    if (items.empty()) return;
    std::vector<Row> rows = RowsOf(items);
    UploadInstances(rows);

    const Program* program = nullptr;
    const Row* before = nullptr;
    for (size_t i = 0, end; i < rows.size(); i = end) {
        const Row& row = rows[i];
        // Extends the run to the first row that differs; sorting has put equal ones side by side.
        for (end = i + 1; end < rows.size() && rows[end].JoinsWith(row);) end++;
        const Program& needed = gl.scene[ProgramOf(*row.item->material->shader)];
        if (program != &needed) {
            program = &needed;
            // Uniforms belong to a program, so after a change the look has to be set again even
            // for an equal state.
            before = nullptr;
            glUseProgram(program->id);
            SetLight(*program, view);
        }
        // Rows with the same state and another mesh keep the look that is set.
        if (!before || before->state != row.state) UseLook(*program, *row.item, *row.values);
        before = &row;
        Switch(GL_CULL_FACE, !row.item->material->shader->twoSided);
        // Front faces run clockwise, and mirrored ones the other way; the lowest bit of the shape
        // tells which.
        glFrontFace(row.shape & 1 ? GL_CCW : GL_CW);
        Use(*row.item->mesh);
        UseInstances(i);
        Mesh::Part range = row.item->mesh->Range(row.part);
        // Offsets are in bytes, 4 for each index, and the count of instances is the length of the
        // run.
        glDrawElementsInstanced(GL_TRIANGLES, GLsizei(range.count), GL_UNSIGNED_INT,
                                reinterpret_cast<void*>(size_t(range.first) * 4), GLsizei(end - i));
        counts.drawCalls++;
        counts.triangles += int(range.count / 3 * (end - i));
    }
    // Unbound, so that a later index buffer can't get into the mesh's vertex array. Writing depth
    // must be on again for the next clear.
    glBindVertexArray(0);
    glDepthMask(GL_TRUE);
    glDisable(GL_BLEND);
}

// Binds the mesh's vertex array and uploads all of it when its version has changed.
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
    // The vertex array remembers this binding, so it must be bound before.
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, mesh.indexBuffer_);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(mesh.indices.size() * 4), mesh.indices.data(), GL_STATIC_DRAW);
    // These take locations 0 to 4; the instances follow from 5 on.
    Attributes<Vertex>({{3, GL_FLOAT, offsetof(Vertex, position)},
                        {3, GL_FLOAT, offsetof(Vertex, normal)},
                        {2, GL_FLOAT, offsetof(Vertex, uv)},
                        {4, GL_UNSIGNED_BYTE, offsetof(Vertex, color)},
                        {4, GL_UNSIGNED_BYTE, offsetof(Vertex, mask)}});
    mesh.gpuVersion_ = mesh.version_;
}

// ---- The interface ----

void Gpu::UseLetters() {
    GlyphAtlas& atlas = GlyphAtlas::Get();
    glActiveTexture(GL_TEXTURE0 + LettersUnit);
    int layers = std::max(atlas.Layers(), 1);
    bool isNew = false;
    if (layers > gl.letterLayers) {  // an array texture can't grow: make a larger one and fill it anew
        glDeleteTextures(1, &gl.letters);
        glGenTextures(1, &gl.letters);
        glBindTexture(GL_TEXTURE_2D_ARRAY, gl.letters);
        // Two layers are kept in reserve once there is more than one: 3 make room for 5, so the
        // next two need no new texture.
        gl.letterLayers = layers == 1 ? 1 : layers + 2;
        glTexStorage3D(GL_TEXTURE_2D_ARRAY, 1, GL_R8, GlyphAtlas::Size, GlyphAtlas::Size, gl.letterLayers);
        glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
        glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
        isNew = true;
    }
    glBindTexture(GL_TEXTURE_2D_ARRAY, gl.letters);
    for (int i = 0; i < atlas.Layers(); i++) {
        int low = 0, high = 0;
        bool changed = atlas.TakeChanges(i, low, high);
        // A new texture is empty, so it gets whole layers, whatever has changed.
        if (isNew) low = 0, high = GlyphAtlas::Size;
        if (!changed && !isNew) continue;
        // Full rows from `low` up to but not including `high`; a texel is one byte, so the source
        // starts low * Size bytes in.
        glTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, 0, low, i, GlyphAtlas::Size, high - low, 1, GL_RED, GL_UNSIGNED_BYTE,
                        atlas.Layer(i) + size_t(low) * GlyphAtlas::Size);
    }
}

void Gpu::Upload(UIBatch& batch) {
    if (!batch.gpu_) {
        glGenVertexArrays(1, &batch.gpu_);
        glGenBuffers(1, &batch.vertexBuffer_);
        glGenBuffers(1, &batch.indexBuffer_);
    }
    glBindVertexArray(batch.gpu_);
    // The vertex array stays bound either way, since the caller draws from it next.
    if (batch.gpuVersion_ == batch.version_) return;
    using V = UIBatch::Vertex;
    glBindBuffer(GL_ARRAY_BUFFER, batch.vertexBuffer_);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(batch.vertices_.size() * sizeof(V)), batch.vertices_.data(),
                 GL_DYNAMIC_DRAW);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, batch.indexBuffer_);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(batch.indices_.size() * 4), batch.indices_.data(),
                 GL_DYNAMIC_DRAW);
    Attributes<V>({{3, GL_FLOAT, offsetof(V, position)},
                   {2, GL_FLOAT, offsetof(V, uv)},
                   {4, GL_FLOAT, offsetof(V, local)},
                   {4, GL_FLOAT, offsetof(V, radius)},
                   {4, GL_UNSIGNED_BYTE, offsetof(V, color)},
                   {4, GL_UNSIGNED_BYTE, offsetof(V, second)}});
    batch.gpuVersion_ = batch.version_;
}

namespace {
// Only what lies in this part of the batch's plane is drawn. False when none of the target does.
bool ClipTo(const Rect& area, const Matrix4& toClip, const GpuTarget& target) {
    // A negative width means no limit.
    Switch(GL_SCISSOR_TEST, area.width >= 0);
    if (area.width < 0) return true;
    // Two opposite corners suffice; they are put in order below, as the matrix may flip an axis.
    Vector3 from = toClip.Point({area.x, area.y, 0});
    Vector3 to = toClip.Point({area.x + area.width, area.y + area.height, 0});
    auto pixel = [](float clip, int size) {
        // Clip space from -1 to 1 becomes pixels: -0.5 on a width of 800 gives 200. Clamping keeps
        // the numbers within the target.
        return int(std::round(std::clamp((clip + 1) / 2 * float(size), 0.f, float(size))));
    };
    int x0 = pixel(std::min(from.x, to.x), target.width), x1 = pixel(std::max(from.x, to.x), target.width);
    int y0 = pixel(std::min(from.y, to.y), target.height), y1 = pixel(std::max(from.y, to.y), target.height);
    glScissor(x0, y0, std::max(x1 - x0, 0), std::max(y1 - y0, 0));
    return x1 > x0 && y1 > y0;
}

// Masks are counted in the stencil buffer, which is cleared once the first one comes.
void UseMasks(int masks, GLenum operation, bool& masked) {
    // Unmasked steps pass everywhere. The test is left on and merely made harmless, so the counts
    // survive for the steps after them.
    if (operation == GL_KEEP && masks == 0) {
        if (!masked) return;
        glStencilFunc(GL_ALWAYS, 0, 0xFF);
        glStencilOp(GL_KEEP, GL_KEEP, GL_KEEP);
        return;
    }
    if (!std::exchange(masked, true)) {
        glStencilMask(0xFF);
        glClear(GL_STENCIL_BUFFER_BIT);
        glEnable(GL_STENCIL_TEST);
    }
    // Ordinary steps draw where the count equals `masks`; with GL_INCR a 2 there becomes 3.
    // GL_REPLACE works where the count is higher and brings it down to `masks`: at 1 a 3 becomes
    // 1, while 0 and 1 stay.
    glStencilFunc(operation == GL_REPLACE ? GL_LESS : GL_EQUAL, masks, 0xFF);
    glStencilOp(GL_KEEP, GL_KEEP, operation);
}
}  // namespace

// Draws a batch step by step in its order, over the finished screen, into a render texture, or
// within the scene, where it is tested against the depth.
void Gpu::Draw(UIBatch& batch, const Matrix4& toClip, RenderTexture* renderTexture, bool inScene) {
    if (!gl.on || batch.indices_.empty()) return;
    GpuTarget& whole = Use(renderTexture);
    // Pictures are made ready first: a texture that a camera draws into changes the target.
    for (UIBatch::Step& step : batch.steps_)
        for (Texture* texture : step.textures)
            if (texture) Bind(*texture);
    UseLetters();
    // An interface on the screen closes the scene first. One within the scene goes into it before
    // that, and so gets the same bloom and scaling.
    if (!inScene && &whole == shown) FinishScene();
    GpuTarget& target = inScene && &whole == shown && scaled.width > 0 ? scaled : whole;
    Reopen(target);
    glDisable(GL_CULL_FACE);
    glEnable(GL_BLEND);
    // Colours are expected to be multiplied by their alpha already.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDepthMask(GL_FALSE);
    Switch(GL_DEPTH_TEST, inScene);
    Upload(batch);

    const Program& program = gl.interface;
    glUseProgram(program.id);
    program.Set(Uniform::ToClip, toClip);
    constexpr double DriftTakes = 24;  // seconds
    // The remainder is taken in double, as a float loses fine steps after long running: 60 seconds
    // leave 12 of 24, so 0.5.
    program.Set(Uniform::Time, float(std::fmod(Time::PreciseUnscaledNow(), DriftTakes) / DriftTakes));
    bool masked = false;
    // No step needs this value, so the first one sets colour mask and uniform for certain.
    float cut = -1;
    for (const UIBatch::Step& step : batch.steps_) {
        if (step.count == 0) continue;
        bool writes = step.stencil != UIBatch::Stencil::Keep;
        if (!ClipTo(step.scissor, toClip, target) && !writes) continue;
        // Indexed by the enum's value, so the order of both has to match.
        static constexpr GLenum operations[] = {GL_KEEP, GL_INCR, GL_DECR, GL_REPLACE};  // as UIBatch::Stencil
        UseMasks(step.masks, operations[int(step.stencil)], masked);
        if (float needed = writes ? 0.5f : 0.f; needed != cut) {
            cut = needed;
            // Steps that write masks change the stencil and leave the colours alone.
            glColorMask(!writes, !writes, !writes, !writes);
            program.Set(Uniform::Cut, cut);
        }
        for (size_t i = 0; i < step.textures.size(); i++) {
            glActiveTexture(GLenum(GL_TEXTURE0 + i));
            Texture* texture = step.textures[i];
            // Uploads were done before the target was opened; this puts the pictures on the units
            // that the step expects, with white for empty places.
            Bind(texture ? *texture : *Texture::White());
        }
        glDrawElements(GL_TRIANGLES, GLsizei(step.count), GL_UNSIGNED_INT,
                       reinterpret_cast<void*>(size_t(step.first) * 4));
        counts.drawCalls++;
        counts.triangles += int(step.count / 3);
    }
    // Colour mask, scissor and depth mask would also limit the next clear, so they are given back
    // open.
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    for (GLenum test : {GL_STENCIL_TEST, GL_SCISSOR_TEST, GL_BLEND}) glDisable(test);
    glDepthMask(GL_TRUE);
    glBindVertexArray(0);
}

// ---- Reading, forgetting ----

static std::vector<uint8_t> ReadTarget(GpuTarget& t) {
    // Samples can't be read directly, so they are resolved first and the flat frame is read, from
    // its lowest row up.
    Flatten(t);
    std::vector<uint8_t> pixels(size_t(t.width) * size_t(t.height) * 4);
    glBindFramebuffer(GL_FRAMEBUFFER, t.flatFrame);
    glReadPixels(0, 0, t.width, t.height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    return pixels;
}

std::vector<uint8_t> Gpu::ReadScreen() {
    if (!gl.on || !screen.frame) return {};
    std::vector<uint8_t> pixels = ReadTarget(screen);
    // Blending may have left any alpha on the screen; a picture of it is to be opaque.
    for (size_t i = 3; i < pixels.size(); i += 4) pixels[i] = 255;
    return pixels;
}

std::vector<uint8_t> Gpu::Read(const RenderTexture& texture) {
    auto found = Targets().find(texture.InstanceId());
    // A texture that was never drawn or bound has no target and gives an empty list.
    if (!gl.on || found == Targets().end()) return {};
    return ReadTarget(found->second);
}

void Gpu::Forget(Texture& texture) {
    // What was drawn on the card is saved first, since deleting the texture would lose it.
    Fetch(texture);
    if (gl.on && texture.gpu_ && !dynamic_cast<RenderTexture*>(&texture)) glDeleteTextures(1, &texture.gpu_);
    texture.gpu_ = texture.gpuVersion_ = 0;
}

void Gpu::ForgetTarget(RenderTexture& texture) {
    auto found = Targets().find(texture.InstanceId());
    if (found != Targets().end()) {
        // Deleted while the card is on; Stop has otherwise cleared the targets already.
        if (gl.on) Free(found->second);
        Targets().erase(found);
    }
    texture.gpu_ = 0;
}

void Gpu::Forget(Mesh& mesh) {
    if (!gl.on) return;
    // GpuModels is told before the test for gpu_, because a mesh drawn through it alone has no
    // vertex array here.
    GpuModels::Forget(mesh);
    if (!mesh.gpu_) return;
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
// For code elsewhere that leaves things out before they reach Draw; the sum starts anew with each
// BeginFrame.
void CountCulled(int number) { counts.culled += number; }

}  // namespace engine
