/*
 * Prepares the program on Android; on other systems both methods do nothing. Start routes the log,
 * unpacks the packaged content when its version changed, sets the folders and environment that the
 * rest relies on, and then registers Look as an input step. From there Look regularly asks the
 * system, through the small Java wrapper, for the safe area, the keyboard's height and the power
 * state, and passes the answers to Sensors, Input and PowerSaving.
 */
#include "engine/platform/Phone.h"

#ifndef __ANDROID__
namespace engine {
void Phone::Start() {}
List<std::string> Phone::Options() { return {}; }
}  // namespace engine
#else

#include <SDL.h>
#include <jni.h>
#include <sys/system_properties.h>
#include <unistd.h>

#include "engine/draw/Graphics.h"
#include "engine/files/Archive.h"
#include "engine/files/Files.h"
#include "engine/input/Input.h"
#include "engine/platform/Device.h"
#include "engine/platform/PowerSaving.h"
#include "engine/platform/Sensors.h"
#include "engine/scene/App.h"

namespace engine {
namespace {

void ShowLog(Log::Level level, std::string_view text) {
    // Indexed by Log::Level, so both must keep the same order.
    const SDL_LogPriority priorities[] = {SDL_LOG_PRIORITY_DEBUG, SDL_LOG_PRIORITY_INFO, SDL_LOG_PRIORITY_WARN,
                                          SDL_LOG_PRIORITY_ERROR};
    // A string_view need not end in a zero, hence the explicit length.
    SDL_LogMessage(SDL_LOG_CATEGORY_APPLICATION, priorities[int(level)], "%.*s", int(text.size()), text.data());
}

std::string ReadAsset(const char* name) {
    size_t size = 0;
    void* bytes = SDL_LoadFile(name, &size);
    // A missing asset gives an empty text.
    std::string text(static_cast<char*>(bytes), bytes ? size : 0);
    SDL_free(bytes);
    return text;
}

void LayOutContent(const std::string& folder) {
    std::string version = ReadAsset("content.version"), known = folder + "/content.version";
    if (Files::Read(known) == version) return;
    // The version mark goes first and is written back last, so an unpacking that was interrupted
    // is done again at the next start.
    Files::Delete(known);
    Files::Delete(folder + "/content");
    UnpackArchive("content.tar", folder);
    Files::Write(known, version);
}

// An object of the system's, and what its operations give.
class Java {
public:
    // Takes ownership of a local reference, which the destructor deletes. Copying is forbidden
    // because two owners would delete it twice.
    explicit Java(jobject object) : object_(object) {}
    Java(const Java&) = delete;
    ~Java() { Environment()->DeleteLocalRef(object_); }

    explicit operator bool() const { return object_; }
    Java Get(const char* operation, const char* type) const {
        // An empty object gives an empty result, so chained questions can be tested once at the
        // end. The other operations need an object that exists.
        return Java(object_ ? Environment()->CallObjectMethod(object_, Find(operation, type)) : nullptr);
    }
    Java Get(const char* operation, const char* type, const char* word) const {
        // Named so that the Java string lives until the call has returned.
        Java text(Environment()->NewStringUTF(word));
        return Java(Environment()->CallObjectMethod(object_, Find(operation, type), text.object_));
    }
    int Number(const char* operation) const { return Environment()->CallIntMethod(object_, Find(operation, "()I")); }
    bool Is(const char* operation) const { return Environment()->CallBooleanMethod(object_, Find(operation, "()Z")); }
    bool Is(const char* operation, const char* word) const {
        Java text(Environment()->NewStringUTF(word));
        return Environment()->CallBooleanMethod(object_, Find(operation, "(Ljava/lang/String;)Z"), text.object_);
    }
    int Field(const char* name) const {
        Java type(Environment()->GetObjectClass(object_));
        return Environment()->GetIntField(object_, Environment()->GetFieldID(jclass(type.object_), name, "I"));
    }
    void Fill(const char* operation, const char* type, const Java& value) const {
        Environment()->CallVoidMethod(object_, Find(operation, type), value.object_);
    }
    static Java Make(const char* name) {
        Java type(Environment()->FindClass(name));
        jclass made = jclass(type.object_);
        return Java(Environment()->NewObject(made, Environment()->GetMethodID(made, "<init>", "()V")));
    }

private:
    static JNIEnv* Environment() { return static_cast<JNIEnv*>(SDL_AndroidGetJNIEnv()); }
    // The type is a JNI signature, such as "()I" for no arguments and an int result; it must match
    // the Java method exactly.
    jmethodID Find(const char* operation, const char* type) const {
        Java owner(Environment()->GetObjectClass(object_));
        return Environment()->GetMethodID(jclass(owner.object_), operation, type);
    }
    jobject object_;
};

Java View() {
    Java activity(static_cast<jobject>(SDL_AndroidGetActivity()));
    return activity.Get("getWindow", "()Landroid/view/Window;").Get("getDecorView", "()Landroid/view/View;");
}

// What the camera's hole and round corners leave free.
void ReadSafeArea() {
    Vector2 size = Graphics::Size();
    Java insets = View().Get("getRootWindowInsets", "()Landroid/view/WindowInsets;");
    Java cutout = insets.Get("getDisplayCutout", "()Landroid/view/DisplayCutout;");
    Rect safe{0, 0, size.x, size.y};
    if (cutout) {
        float left = float(cutout.Number("getSafeInsetLeft")), right = float(cutout.Number("getSafeInsetRight"));
        float top = float(cutout.Number("getSafeInsetTop")), bottom = float(cutout.Number("getSafeInsetBottom"));
        // The rectangle's y counts from the bottom. On a 1080 by 2400 screen with a top inset of
        // 100 it is {0, 0, 1080, 2300}.
        safe = {left, bottom, size.x - left - right, size.y - top - bottom};
    }
    // Set only on a change, though it is read several times a second.
    if (!(safe == Sensors::SafeArea())) Sensors::SetSafeArea(safe);
}

void ReadKeyboard() {
    if (!SDL_IsTextInputActive()) return Input::SetKeyboardHeight(0);
    Java seen = Java::Make("android/graphics/Rect");
    View().Fill("getWindowVisibleDisplayFrame", "(Landroid/graphics/Rect;)V", seen);
    float hidden = Graphics::Size().y - float(seen.Field("bottom"));
    // On a screen 2400 high the limit is 300: a visible bottom at 1500 gives a keyboard of 900,
    // one at 2280 hides 120 and gives 0.
    Input::SetKeyboardHeight(hidden > Graphics::Size().y / 8 ? hidden : 0);  // less is the system's own bar
}

void ReadPower() {
    if (!PowerSaving::isWatched) return;
    Java activity(static_cast<jobject>(SDL_AndroidGetActivity()));
    Java power = activity.Get("getSystemService", "(Ljava/lang/String;)Ljava/lang/Object;", "power");
    // The system offers this question only from version 29 on.
    if (SDL_GetAndroidSDKVersion() >= 29) PowerSaving::thermalState = power.Number("getCurrentThermalStatus");
    PowerSaving::locationMode = power.Number("getLocationPowerSaveMode");
    PowerSaving::isSaving = power.Is("isPowerSaveMode");
    PowerSaving::isIdle = power.Is("isDeviceIdleMode");
    PowerSaving::isInteractive = power.Is("isInteractive");
    PowerSaving::isGameExempt = power.Is("isIgnoringBatteryOptimizations", Device::bundleId.c_str());
}

// All come by question only, and each costs a moment.
void Look() {
    static double next = 0;
    // Called every frame, but all except about four calls a second end here.
    if (Time::RealNow() < next) return;
    next = Time::RealNow() + 0.25;
    ReadSafeArea();
    ReadKeyboard();
    ReadPower();
}

}  // namespace

void Phone::Start() {
    // Hooked first, so that messages from the steps below already reach the system's log.
    Log::AddHook(ShowLog);
    // The back button then arrives as a key instead of leaving the program.
    SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");
    Device::isHandheld = true;
    std::string folder = SDL_AndroidGetInternalStoragePath();
    // Apart from the content, so replacing that leaves the player's files alone.
    Files::SetPersistentFolder(folder + "/player");
    try {
        LayOutContent(folder);
    } catch (const Error& error) {  // most likely the phone is full
        SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, "Velmo", error.what(), nullptr);
        // Ends at once, without running destructors or exit handlers.
        std::_Exit(1);
    }
    // Relative paths now lead to the unpacked content.
    chdir(folder.c_str());
    // What a desktop says in its environment.
    setenv("SSL_CERT_FILE", (folder + "/ca-certificates.crt").c_str(), true);
    // Builds "de_DE" from "de" and "DE", or just "de" without a country, the form in which Device
    // reads LANG. The first entry is the most preferred one, and a single SDL_free releases the
    // whole list.
    if (SDL_Locale* locales = SDL_GetPreferredLocales()) {
        std::string language = locales[0].language ? locales[0].language : "en";
        if (locales[0].country) language += std::string("_") + locales[0].country;
        setenv("LANG", language.c_str(), true);
        SDL_free(locales);
    }
    App::AddStep(FrameStep::Input, Look);
}

List<std::string> Phone::Options() {
    // The options are the words of a system property, and there are none while it isn't set.
    char words[PROP_VALUE_MAX] = "";
    __system_property_get("debug.velmo", words);
    return Split(words, ' ', true);
}

}  // namespace engine
#endif
