namespace Spare;

/// <summary>What a change of the model asks of the server.</summary>
public enum ModelOperationResult_core { Invalid, NoUpdateTimeLimitRequired }

/// <summary>Duties that other servers and devices have. Here they are settled as soon as they are asked for.</summary>
public static class SettledDuties
{
    extension(IClientStateSystem_core client)
    {
        public bool IsAbleToJoinRoom => true;
    }

    extension(IGameplaySystem_core gameplay)
    {
        /// <summary>Sends nothing and reports success: the server has every move, and takes no save from a player.</summary>
        public void SaveGameModelToServerIfAllowed(ModelOperationResult_core result, Action<bool>? callback) =>
            callback?.Invoke(true);
    }

    extension(IAccountManagementSystem_core account)
    {
        /// <summary>A desktop has nothing to register, so this only loads the preferences.</summary>
        public void ForceRegisterForPush() => account.ForcePreferencesUpdate();
    }
}
