namespace Client;

/// <summary>A state's word on one of the main buttons. Without one the controller decides.</summary>
public enum ButtonInteractableResult { NOT_IMPLEMENTED, TRUE, FALSE }
